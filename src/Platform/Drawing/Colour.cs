using System.Globalization;
using System.Numerics;
using System.Text.Json.Serialization;

namespace Yearlight.Platform.Drawing;

/// <summary>Red, green, blue and cover as floats, 0 to 1 and not premultiplied. Data files write [r, g, b, a] or "#rrggbbaa".</summary>
[JsonConverter(typeof(ColourJson))]
public record struct Colour(float R, float G, float B, float A = 1)
{
    public static readonly Colour White = new(1, 1, 1);
    public static readonly Colour Black = new(0, 0, 0);
    public static readonly Colour Clear = new(0, 0, 0, 0);

    public readonly Colour WithAlpha(float alpha) => this with { A = alpha };

    public static Colour operator *(Colour one, Colour other) =>
        new(one.R * other.R, one.G * other.G, one.B * other.B, one.A * other.A);

    public static Colour Lerp(Colour from, Colour to, float part) => new(
        float.Lerp(from.R, to.R, part), float.Lerp(from.G, to.G, part), float.Lerp(from.B, to.B, part), float.Lerp(from.A, to.A, part));

    /// <summary>Reads "#rrggbb" or "#rrggbbaa".</summary>
    public static Colour Parse(string text)
    {
        ReadOnlySpan<char> digits = text.AsSpan().TrimStart('#');
        if (digits.Length is not (6 or 8) || !uint.TryParse(digits, NumberStyles.HexNumber, CultureInfo.InvariantCulture, out uint bits))
            throw new FormatException($"\"{text}\" is no colour: write #rrggbb or #rrggbbaa.");
        if (digits.Length == 6) bits = bits << 8 | 255;
        return new((bits >> 24) / 255f, (bits >> 16 & 255) / 255f, (bits >> 8 & 255) / 255f, (bits & 255) / 255f);
    }

    /// <summary>Premultiplied bytes, red lowest. A colour that adds light covers nothing of what lies behind.</summary>
    public readonly uint Pack(bool adds = false)
    {
        float alpha = Math.Clamp(A, 0, 1);
        return Byte(R * alpha) | Byte(G * alpha) << 8 | Byte(B * alpha) << 16 | (adds ? 0 : Byte(alpha)) << 24;
    }

    public readonly Vector4 ToVector() => new(R, G, B, A);

    private static uint Byte(float value) => (uint)(Math.Clamp(value, 0, 1) * 255 + 0.5f);
}
