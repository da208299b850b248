namespace Yearlight.Data.Events;

/// <summary>Tests held keys.</summary>
public sealed class InputConditionParam : BaseConditionParam
{
    /// <summary>All of them must be held.</summary>
    public List<FighterHoldInputType> isHoldAnyKey { get; set; } = [];

    /// <summary>None of them may be held.</summary>
    public List<FighterHoldInputType> unHoldKeys { get; set; } = [];
}
