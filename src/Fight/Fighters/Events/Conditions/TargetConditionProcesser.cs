using Yearlight.Data.Events;

namespace Yearlight.Fighters.Events.Conditions;

/// <summary>What the fighter's target is doing, and where it stands.</summary>
public sealed class TargetConditionProcesser : ConditionProcesser<TargetConditionParam>
{
    protected override bool ProcessCondition(TargetConditionParam param)
    {
        if (baseFighter.Targets.getCurrentTarget() is not { } target) return false;
        if (StatusConditionUtil.checkFighterStatus(target, param.status)
            || CommonTests.AnyGaugeWithin(target, param.hpRange, param.qiRange, param.energyRange)
            || IsInPlace(target, param.posRangeX, param.posRangeY)
            || CommonTests.Accepts(target, param.allowBeHitType)) return true;
        return param.isSameDirect == CustomChecker.Unset
            ? param.checkBuff && HasBuff(target, param)
            : param.isSameDirect.Asks(target.getDirect() == baseFighter.getDirect());
    }

    /// <summary>A range of zeros is not set; x counts ahead of the fighter.</summary>
    private bool IsInPlace(BaseFighter target, Vector2 rangeX, Vector2 rangeY)
    {
        bool isXSet = rangeX != Vector2.Zero, isYSet = rangeY != Vector2.Zero;
        Fix64Vector2 way = target.GetPos() - baseFighter.GetPos();
        if (baseFighter.GetDir() < Fix64.Zero) way = new Fix64Vector2(-way.X, way.Y);
        return (isXSet || isYSet)
            && (!isXSet || CommonTests.IsWithin(way.X, rangeX))
            && (!isYSet || CommonTests.IsWithin(way.Y, rangeY));
    }

    private static bool HasBuff(BaseFighter target, TargetConditionParam param) =>
        target.Buffs.GetBuff(param.checkBuffType) is { } buff
        && (param.checkBuffParam == "" || buff.GetParam<string>() == param.checkBuffParam);
}
