namespace Yearlight.Data.Events;

/// <summary>Tests variables and gauges; any one that passes is enough.</summary>
public sealed class PropertyConditionParam : BaseConditionParam
{
    public List<PropertyConditionVO> propertyConditions { get; set; } = [];
}
