using Yearlight.ContentBuilder.Fights;

namespace Yearlight.ContentBuilder.Checks;

/// <summary>All rules that a fighter's data has to follow.</summary>
/// <param name="known">What else there is in the game, for everything that the data names.</param>
public sealed class FighterCheck(FightData data, KnownNames known)
{
    public IEnumerable<Problem> Problems() =>
    [
        .. new ShapeRules(data).Problems(),
        .. new DrawingRules(data).Problems(),
        .. new ClipRules(data).Problems(),
        .. new StrikeRules(data).Problems(),
        .. new FreezeRules(data).Problems(),
        .. new ActionRules(data).Problems(),
        .. new GroupRules(data).Problems(),
        .. new ReferenceRules(data, known).Problems(),
    ];
}
