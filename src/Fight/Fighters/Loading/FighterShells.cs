namespace Yearlight.Fighters.Loading;

/// <summary>The objects that carry the simulation of fighters; what is particular to one of them hangs below.</summary>
public static class FighterShells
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
}
