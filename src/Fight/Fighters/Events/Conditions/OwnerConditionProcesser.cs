using Yearlight.Data.Events;
using Yearlight.Fighters.Targets;

namespace Yearlight.Fighters.Events.Conditions;

/// <summary>What the owner of a helper is doing. The gauges are those of the fighter that asks.</summary>
public sealed class OwnerConditionProcesser : ConditionProcesser<OwnerConditionParam>
{
    protected override bool ProcessCondition(OwnerConditionParam param) =>
        baseFighter.getCtrl<FighterOwnerCtrl>()?.getOwnerFighter() is { } owner
        && (StatusConditionUtil.checkFighterStatus(owner, param.status)
            || CommonTests.AnyGaugeWithin(baseFighter, param.hpRange, param.qiRange, param.energyRange)
            || CommonTests.Accepts(owner, param.allowBeHitType)
            || param.isSameDirect.Asks(owner.getDirect() == baseFighter.getDirect()));
}
