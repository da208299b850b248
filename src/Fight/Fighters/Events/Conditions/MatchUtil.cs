using Yearlight.Data.Events;

namespace Yearlight.Fighters.Events.Conditions;

/// <summary>Compares two numbers as data asks.</summary>
public static class MatchUtil
{
    public static bool isMatch<T>(T numA, T numB, PropertyMatchType matchType) where T : IComparable<T> => matchType switch
    {
        PropertyMatchType.Equal => numA.CompareTo(numB) == 0,
        PropertyMatchType.NotEqual => numA.CompareTo(numB) != 0,
        PropertyMatchType.Greater => numA.CompareTo(numB) > 0,
        PropertyMatchType.GreaterOrEqual => numA.CompareTo(numB) >= 0,
        PropertyMatchType.Less => numA.CompareTo(numB) < 0,
        PropertyMatchType.LessOrEqual => numA.CompareTo(numB) <= 0,
        _ => false,
    };
}
