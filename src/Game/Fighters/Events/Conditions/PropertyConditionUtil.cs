using Yearlight.Fighters.Events.Model;

namespace Yearlight.Fighters.Events.Conditions;

/// <summary>Compares variables and gauges of fighters.</summary>
public static class PropertyConditionUtil
{
    /// <summary>Whether any of the conditions is met.</summary>
    public static bool checkProperty(List<PropertyConditionVO> conditions, BaseFighter baseFighter) => throw new NotImplementedException();
}
