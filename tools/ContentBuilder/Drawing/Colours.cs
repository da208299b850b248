using System.Numerics;
using SkiaSharp;

namespace Yearlight.ContentBuilder.Drawing;

/// <summary>Colours as vectors from 0 to 1, written in the sources as "#rrggbb".</summary>
public static class Colours
{
    /// <summary>A colour out of a data file.</summary>
    public static Vector3 Read(string colour) => colour.Length == 7 && colour[0] == '#' && colour.Skip(1).All(char.IsAsciiHexDigit) ? Parse(colour)
        : throw new FormatException($"'{colour}' is no colour: write #rrggbb");

    /// <summary>One of the sources, which may be asked for in every pixel: nothing is checked.</summary>
    public static Vector3 Parse(string colour)
    {
        int value = 0;                          // letters, great and small, are 9 more than their last four bits
        foreach (char digit in colour.AsSpan(colour[0] == '#' ? 1 : 0, 6)) value = value << 4 | (digit & 15) + (digit >> 6) * 9;
        return new Vector3(value >> 16, value >> 8 & 255, value & 255) / 255f;
    }

    public static SKColor Skia(string colour, float cover = 1) => Skia(Parse(colour), cover);

    public static SKColor Skia(Vector3 colour, float cover = 1)
    {
        colour = Vector3.Clamp(colour, Vector3.Zero, Vector3.One) * 255;
        return new((byte)colour.X, (byte)colour.Y, (byte)colour.Z, (byte)(Math.Clamp(cover, 0, 1) * 255));
    }

    public static string Mix(string from, string to, float part)
    {
        var mixed = Vector3.Lerp(Parse(from), Parse(to), part) * 255;
        return $"#{(int)mixed.X:x2}{(int)mixed.Y:x2}{(int)mixed.Z:x2}";
    }

    /// <summary>The colour at a place on a scale of stops.</summary>
    public static Vector3 Ramp(float at, params ReadOnlySpan<(float At, string Hex)> stops)
    {
        for (int i = 0; i + 1 < stops.Length; i++)
        {
            var (from, to) = (stops[i], stops[i + 1]);
            if (at <= to.At)
                return Vector3.Lerp(Parse(from.Hex), Parse(to.Hex), Math.Clamp((at - from.At) / (to.At - from.At), 0, 1));
        }
        return Parse(stops[^1].Hex);
    }
}
