using Yearlight.Data.Fighters;
using static Yearlight.Data.Fighters.fighterAIConst;

namespace Yearlight.Input.Computer.Tasks;

/// <summary>The chance to go on attacking, by where the fighter stands in its own chain. An idle one does not, unless the data says so.</summary>
public sealed class FighterAttackRate : BaseFighterCondition
{
    public ActionRateType rateType { get; set; }
    public RateWindow NormalRate { get; set; }
    public RateWindow Attack1Rate { get; set; } = RateWindow.Whole;
    public RateWindow Attack2Rate { get; set; } = RateWindow.Whole;
    public RateWindow Attack3Rate { get; set; } = RateWindow.Whole;
    public RateWindow Attack4Rate { get; set; } = RateWindow.Whole;
    public RateWindow Attack5Rate { get; set; } = RateWindow.Whole;
    public RateWindow Attack6Rate { get; set; } = RateWindow.Whole;
    public RateWindow KJ1Rate { get; set; } = RateWindow.Whole;
    public RateWindow KJ2Rate { get; set; } = RateWindow.Whole;
    public RateWindow ZH1Rate { get; set; } = RateWindow.Whole;
    public RateWindow ZH2Rate { get; set; } = RateWindow.Whole;
    public RateWindow ZH3Rate { get; set; } = RateWindow.Whole;
    public RateWindow AttackAirRate { get; set; } = RateWindow.Whole;
    public RateWindow ZHAirRate { get; set; } = RateWindow.Whole;
    public RateWindow BSRate { get; set; } = RateWindow.Whole;
    public RateWindow OthersRate { get; set; } = RateWindow.Whole;

    protected override bool Check() => aICtrl.Draw(rateType, aICtrl.fighter.state.actionState switch
    {
        FighterActionState.NORNAL => NormalRate,
        FighterActionState.ATTACK_1 => Attack1Rate,
        FighterActionState.ATTACK_2 => Attack2Rate,
        FighterActionState.ATTACK_3 => Attack3Rate,
        FighterActionState.ATTACK_4 => Attack4Rate,
        FighterActionState.ATTACK_5 => Attack5Rate,
        FighterActionState.ATTACK_6 => Attack6Rate,
        FighterActionState.ATTACK_AIR => AttackAirRate,
        FighterActionState.ZHAO_AIR => ZHAirRate,
        FighterActionState.SKILL_1 => KJ1Rate,
        FighterActionState.SKILL_2 => KJ2Rate,
        FighterActionState.ZHAO_1 => ZH1Rate,
        FighterActionState.ZHAO_2 => ZH2Rate,
        FighterActionState.ZHAO_3 => ZH3Rate,
        >= FighterActionState.BISHA and <= FighterActionState.BISHA_AIR => BSRate,
        _ => OthersRate,
    });
}
