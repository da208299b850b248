using System.Numerics;

namespace Yearlight.ContentBuilder.Drawing;

/// <summary>A paint of three tones with its gloss and the ink drawn around it.</summary>
public sealed record Paint(Vector3 Light, Vector3 Shade, Vector3 Deep, Vector3 Gloss, Vector3 Ink, float Shine, float Glow)
{
    /// <summary>See <see cref="Dyes"/>.</summary>
    public int Dye { get; init; }

    /// <summary>Hairs that close pictures show on each lock.</summary>
    public int Strands { get; init; }

    /// <summary>Reads `#light shade= deep= gloss= ink= shine= glow= strands=`; what is left out is derived from the light tone.</summary>
    public static Paint Read(DataLine line)
    {
        var light = Colours.Read(line.Words[2]);
        var shade = line.Colour("shade", Darker(light, .62f));
        var deep = line.Colour("deep", Darker(shade, .70f));
        return new Paint(
            light, shade, deep,
            line.Colour("gloss", Vector3.Lerp(light, Vector3.One, .5f)),
            line.Colour("ink", Vector3.Lerp(deep * .35f, new(.07f, .04f, .10f), .5f)),
            line.Number("shine"), line.Number("glow")) { Strands = (int)line.Number("strands") };
    }

    /// <summary>Shadows lean to violet and keep their colour strength.</summary>
    private static Vector3 Darker(Vector3 colour, float by)
    {
        float grey = (colour.X + colour.Y + colour.Z) / 3;
        var strong = Vector3.Lerp(new(grey), colour, 1.15f) * by;
        return Vector3.Clamp(Vector3.Lerp(strong, new(.20f, .14f, .34f), .14f), Vector3.Zero, Vector3.One);
    }
}
