using System.Numerics;

namespace Yearlight.ContentBuilder.Drawing;

/// <summary>Light and line weights for one picture.</summary>
public sealed record Lighting
{
    public static readonly Lighting Default = new();

    /// <summary>The way to the sun.</summary>
    public Vector3 Sun { get; init; } = Vector3.Normalize(new(.55f, .72f, .42f));

    /// <summary>The back light: where it comes from, its colour, strength and width in metres.</summary>
    public Vector2 RimFrom { get; init; } = Vector2.Normalize(new(-.8f, .6f));
    public Vector3 RimColour { get; init; } = new(1f, .86f, .62f);
    public float Rim { get; init; } = 1;
    public float RimWidth { get; init; } = .018f;

    /// <summary>A second, broad light that fills the shade on its side with colour; strength 0 is none.</summary>
    public Vector2 FillFrom { get; init; } = Vector2.Normalize(new(-.8f, -.3f));
    public Vector3 FillColour { get; init; } = Vector3.One;
    public float Fill { get; init; }

    /// <summary>A tint that creeps up from the floor.</summary>
    public Vector3 Ground { get; init; } = new(.80f, .74f, .88f);

    /// <summary>Widths of ink in pixels: round the figure, where one part stands before another, where two paints meet.</summary>
    public float Outline { get; init; } = 1.5f;
    public float Contour { get; init; } = 1.2f;
    public float Seam { get; init; } = .7f;

    public Lighting WithInk(float times) => this with { Outline = Outline * times, Contour = Contour * times, Seam = Seam * times };
}
