using Yearlight.Battle.Stage;
using Yearlight.Fighters;

namespace Yearlight.Engine.Models;

/// <summary>The objects that carry the simulation of fighters and stages; what is particular to one of them hangs below.</summary>
internal static class Shells
{
    public static Template Fighter { get; } = new("fighter", () =>
    {
        var glow = new SceneObject("ghost light", new Light { Colour = new Colour(0.55f, 0.75f, 1), Intensity = 0.35f }) { ActiveSelf = false };
        glow.Transform.LocalPosition = Vector3.UnitY;
        var fighter = new SceneObject("fighter", new FighterMain { bishaLight = glow });
        fighter.AddChild(glow);
        return fighter;
    });

    /// <summary>For effect fighters and assists.</summary>
    public static Template Helper { get; } = new("helper", static () => new SceneObject("helper", new FighterEffectMain()));

    public static Template Stage { get; } = new("stage", static () => new SceneObject("stage", new MapMain()));
}
