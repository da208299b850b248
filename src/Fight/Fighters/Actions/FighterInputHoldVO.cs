using Yearlight.Data.Events;

namespace Yearlight.Fighters.Actions;

/// <summary>An action that starts when keys are let go.</summary>
public sealed class FighterInputHoldVO
{
    public FighterHoldInputType holdKey { get; set; }

    public string? unHoldAction { get; set; }

    public string? unHoldFrame { get; set; }
}
