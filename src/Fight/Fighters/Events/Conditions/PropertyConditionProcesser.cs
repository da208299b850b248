using Yearlight.Data.Events;

namespace Yearlight.Fighters.Events.Conditions;

/// <summary>Variables and gauges against values.</summary>
public sealed class PropertyConditionProcesser : ConditionProcesser<PropertyConditionParam>
{
    protected override bool ProcessCondition(PropertyConditionParam param) =>
        PropertyConditionUtil.checkProperty(param.propertyConditions, baseFighter);
}
