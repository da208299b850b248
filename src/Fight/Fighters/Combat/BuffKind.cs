using Yearlight.Data.Effects;
using Yearlight.Data.Fighters;

namespace Yearlight.Fighters.Combat;

/// <summary>What one type of buff does to a fighter, how it is undone and what it shows.</summary>
internal sealed record BuffKind(
    Action<BaseFighter, FighterBuffVO> Apply, Action<BaseFighter> Undo, Func<EffectDefine, FighterBuffVO, EffectParam?> Effect)
{
    private static readonly Fix64 UsualFactor = new(1.2f);

    private static readonly Dictionary<BuffType, BuffKind> All = new()
    {
        [BuffType.FIRE] = new((f, buff) => f.baseRunData.addOrLoseHp = -Burn(buff), EndHpChange, (effects, _) => effects.buffFire),
        [BuffType.ICE] = new((f, _) => f.baseRunData.speedRate = new Fix64(0.6f), EndSpeed, (effects, _) => effects.buffIce),
        [BuffType.THUNDER] = new((f, _) => f.baseRunData.defenseRate = new Fix64(0.9f), EndDefense, (effects, _) => effects.buffThunder),
        [BuffType.POISION] = new((f, _) => f.baseRunData.addOrLoseHp = -f.baseRunData.hpMax * new Fix64(0.01f), EndHpChange,
            (effects, _) => effects.buffPoision),
        [BuffType.STEEL_BODY] = new((f, buff) => f.state.holdSteelBodyType = buff.GetParam<SteelBodyType>(),
            f => f.state.holdSteelBodyType = SteelBodyType.None, SteelBodyEffect),
        [BuffType.POWER] = new((f, buff) => SetPower(f, Factor(buff)), f => SetPower(f, Fix64.One),
            (effects, buff) => Factor(buff) > Fix64.One ? effects.buffPowerUp : effects.buffPowerDown),
        [BuffType.DEFENSE] = new((f, buff) => f.baseRunData.defenseRate = Factor(buff), EndDefense,
            (effects, buff) => Factor(buff) > Fix64.One ? effects.buffDefenseUp : effects.buffDefenseDown),
        [BuffType.SPEED] = new((f, buff) => f.baseRunData.speedRate = Factor(buff), EndSpeed,
            (effects, buff) => Factor(buff) > Fix64.One ? effects.buffSpeedUp : effects.buffSpeedDown),
        [BuffType.CUSTOM] = new((_, _) => { }, _ => { }, (_, buff) => buff.customEffect),
    };

    public static BuffKind Of(BuffType type) => All[type];

    private static void EndHpChange(BaseFighter fighter) => fighter.baseRunData.addOrLoseHp = Fix64.Zero;

    private static void EndSpeed(BaseFighter fighter) => fighter.baseRunData.speedRate = Fix64.One;

    private static void EndDefense(BaseFighter fighter) => fighter.baseRunData.defenseRate = Fix64.One;

    private static void SetPower(BaseFighter fighter, Fix64 rate)
    {
        if (fighter is FighterMain main) main.runData.powerRate = rate;
    }

    /// <summary>Hit points lost each second.</summary>
    private static Fix64 Burn(FighterBuffVO buff) => buff.GetNumber() > Fix64.Zero ? buff.GetNumber() : Fix64.Ten;

    private static Fix64 Factor(FighterBuffVO buff) => buff.GetNumber() > Fix64.Zero ? buff.GetNumber() : UsualFactor;

    private static EffectParam? SteelBodyEffect(EffectDefine effects, FighterBuffVO buff) => buff.GetParam<SteelBodyType>() switch
    {
        SteelBodyType.Lite => effects.steelBody,
        SteelBodyType.Heavy => effects.steelBodyHeavy,
        _ => null,
    };
}
