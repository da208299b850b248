using Yearlight.Data.Events;

namespace Yearlight.Fighters.Events.Conditions;

/// <summary>What the fighter itself is doing, and how full its gauges are.</summary>
public sealed class StateConditionProcesser : ConditionProcesser<StateConditionParam>
{
    protected override bool ProcessCondition(StateConditionParam param) =>
        StatusConditionUtil.checkFighterStatus(baseFighter, param.status)
        || CommonTests.AnyGaugeWithin(baseFighter, param.hpRange, param.qiRange, param.energyRange)
        || (baseFighter is FighterMain { runData.energyOver: var exhausted } && param.isEnergyOver.Asks(exhausted))
        || CommonTests.Accepts(baseFighter, param.allowBeHitType);
}
