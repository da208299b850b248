using Yearlight.Data.Fighters;

namespace Yearlight.Data.Events;

/// <summary>An action kind that must rest.</summary>
public sealed class ActionCDParamVO
{
    public FighterActionType type { get; set; } = FighterActionType.None;
    public float cdTime { get; set; } = 2;
}
