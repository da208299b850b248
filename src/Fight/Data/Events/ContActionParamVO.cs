using Yearlight.Data.Fighters;

namespace Yearlight.Data.Events;

/// <summary>An action kind, and the clip that it plays instead of the fighter's own.</summary>
public sealed class ContActionParamVO
{
    public FighterActionType type { get; set; } = FighterActionType.None;
    public DoActionVO? actionParam { get; set; }
}
