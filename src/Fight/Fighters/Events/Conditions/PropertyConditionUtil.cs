using Yearlight.Data.Events;
using Yearlight.Fighters.Events.Variables;

namespace Yearlight.Fighters.Events.Conditions;

/// <summary>Compares variables and gauges of fighters with values.</summary>
public static class PropertyConditionUtil
{
    /// <summary>Whether any of the conditions is met.</summary>
    public static bool checkProperty(List<PropertyConditionVO> conditions, BaseFighter baseFighter)
    {
        for (int i = 0; i < conditions.Count; i++)
            if (checkProps(conditions[i], baseFighter)) return true;
        return false;
    }

    public static bool checkProps(PropertyConditionVO condition, BaseFighter fighter)
    {
        if (!CustomParamUtil.TryGetValue(fighter, condition.value, condition.valueType, condition.valueDomain, out CustomValue value)) return false;
        if (condition.paramType == CustomParamType.Variable) return matchCustom(fighter, condition, value);
        return CustomParamUtil.getFighterByDomain(fighter, condition.propertyDomain) is { } subject
            && FighterGauges.TryRead(subject, condition.paramType, out Fix64 number)
            && MatchUtil.isMatch(number, value.Number, condition.matchType);
    }

    /// <summary>Equal and unequal compare texts, so "1" is not "1.0"; the others compare numbers.</summary>
    public static bool matchCustom(BaseFighter fighter, PropertyConditionVO condition, CustomValue value)
    {
        if (CustomParamUtil.GetCustomParamDict(fighter, condition.propertyDomain) is not { } variables
            || !variables.TryGet(condition.property, out string? text, out Fix64 number)) return false;
        return condition.matchType switch
        {
            PropertyMatchType.Equal => text == value.Text,
            PropertyMatchType.NotEqual => text != value.Text,
            _ => MatchUtil.isMatch(number, value.Number, condition.matchType),
        };
    }
}
