using Yearlight.Fighters.Data;

namespace Yearlight.Fighters.Events.Model;

/// <summary>An action kind that must rest.</summary>
public sealed class ActionCDParamVO
{
    public FighterActionType type { get; set; } = FighterActionType.None;
    public float cdTime { get; set; } = 2;
}
