using Yearlight.Data.Fighters;
using Yearlight.Fighters;
using static Yearlight.Data.Fighters.fighterAIConst;

namespace Yearlight.Input.Computer.Tasks;

/// <summary>A chance that depends on what the target is doing.</summary>
public sealed class FighterActionRateByTargetState : BaseFighterCondition
{
    public ActionRateType rateType { get; set; }
    public bool returnFailure { get; set; }
    public RateWindow NormalRate { get; set; } = RateWindow.Whole;
    public RateWindow FreezeRate { get; set; } = RateWindow.Whole;
    public RateWindow AttackRate { get; set; } = RateWindow.Whole;
    public RateWindow SkillRate { get; set; } = RateWindow.Whole;
    public RateWindow BSRate { get; set; } = RateWindow.Whole;
    public RateWindow DefenseRate { get; set; } = RateWindow.Whole;
    public RateWindow HurtRate { get; set; } = RateWindow.Whole;
    public RateWindow HurtFlyRate { get; set; } = RateWindow.Whole;
    public RateWindow HurtDownRate { get; set; } = RateWindow.Whole;
    public RateWindow OtherRate { get; set; } = RateWindow.Whole;

    protected override bool Check() =>
        aICtrl.getTarget() is FighterMain target && aICtrl.Draw(rateType, WindowFor(target.state)) != returnFailure;

    private RateWindow WindowFor(FighterState state)
    {
        if (state.BishaIng()) return BSRate;
        if (state.SkillIng()) return SkillRate;
        if (state.AttackIng()) return AttackRate;
        return state.actionState switch
        {
            FighterActionState.NORNAL => NormalRate,
            FighterActionState.FREEZE => FreezeRate,
            FighterActionState.DEFENCE_ING => DefenseRate,
            FighterActionState.HURT_ING => HurtRate,
            FighterActionState.HURT_FLYING => HurtFlyRate,
            FighterActionState.HURT_DOWN => HurtDownRate,
            _ => OtherRate,
        };
    }
}
