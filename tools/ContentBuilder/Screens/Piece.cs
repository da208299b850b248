using SkiaSharp;

namespace Yearlight.ContentBuilder.Screens;

/// <summary>One picture of the interface. Sizes are in canvas units of 1280 x 720.</summary>
/// <param name="Slice">Borders that do not stretch: left, top, right, bottom.</param>
/// <param name="Bleed">How far the picture reaches beyond the rectangle in which it is placed.</param>
/// <param name="Use">What it is for.</param>
public sealed record Piece(string Name, float Width, float Height, float[] Slice, float[] Bleed, string Use, SKImage Image)
{
    private static readonly string[] UprightKinds = ["tag", "hit", "time", "special", "icon", "step", "win", "word", "key", "pad", "logo"];

    /// <summary>Lettering, digits and small emblems keep their face on the mirrored right side of a fight.</summary>
    public bool IsUpright => UprightKinds.Contains(Name.Split('-')[0]);

    public bool Stretches => Slice.Any(border => border > 0);
}
