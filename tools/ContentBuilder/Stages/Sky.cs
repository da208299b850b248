using System.Numerics;
using Yearlight.ContentBuilder.Drawing;
using static System.MathF;

namespace Yearlight.ContentBuilder.Stages;

/// <summary>A sky with a sun or moon and thin streaks of cloud.</summary>
/// <param name="sun">Where its light comes from, also without a disc.</param>
/// <param name="stops">Colours from the top (0) to the horizon (1).</param>
public sealed class Sky(Vector2 sun, params (float At, string Colour)[] stops)
{
    private const float Top = 9.7f;

    /// <summary>Radius and colour of the sun or moon.</summary>
    public (float Radius, string Colour) Disc { get; init; }

    /// <summary>Light added round the sun, and how far it spreads.</summary>
    public Vector3 Glow { get; init; }
    public float Spread { get; init; } = 1;

    public (float Strength, string Colour) Streaks { get; init; }

    /// <summary>Adds the sky as the farthest layer.</summary>
    public UnitCanvas PaintOn(Stage stage)
    {
        var canvas = stage.AddLayer("sky", 0, -.4f, Top, 80);
        canvas.Pixels((x, y) => new(At(x, y), 1));
        return canvas;
    }

    private Vector3 At(float x, float y)
    {
        if (Disc.Radius > 0 && Vector2.Distance(new(x, y), sun) < Disc.Radius) return Colours.Parse(Disc.Colour);
        float down = Math.Clamp((Top - y) / (Top - Stage.Horizon), 0, 1);
        float distance = new Vector2((x - sun.X) / 1.4f, y - sun.Y).Length();
        var colour = Colours.Ramp(down, stops) + Glow * Exp(-distance / Spread) + Glow * .2f * Exp(-distance / (Spread * 3));
        if (Streaks.Strength == 0 || y <= Stage.Horizon) return colour;
        // Streaks lie on a plane high above, so they crowd towards the horizon.
        float far = y - Stage.Horizon + .3f, u = (x - sun.X) / far * 1.25f, v = 4.6f / far;
        float cloud = Noise.Layered(u * .9f + Noise.Layered(u * .5f, v) * 1.4f, v * 1.5f) - .52f;
        float strength = Math.Clamp(cloud * 20, 0, 1) * Streaks.Strength * Math.Clamp((down - .38f) * 3.2f, 0, 1);
        return Vector3.Lerp(colour, Colours.Parse(Streaks.Colour), strength);
    }
}
