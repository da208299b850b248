using System.Numerics;
using SkiaSharp;

namespace Yearlight.ContentBuilder.Drawing;

/// <summary>
/// Turns formulas of a place into pixels. Formulas are looked at once per pixel corner first, and finely only where that shows a border.
/// </summary>
public static class Sampling
{
    /// <summary>Colours that are as near as this have no border between them.</summary>
    private static readonly Vector4 Same = new(1.5f / 255);

    /// <param name="formula">The colour at a place in pixels.</param>
    /// <param name="samples">Samples per side of a pixel with a border.</param>
    /// <param name="thin">Whether there are things much thinner than a pixel, which corners miss: all pixels are looked at finely.</param>
    /// <param name="paint">Gets the colours of each row from the left side of the area on.</param>
    public static void EachRow(SKRectI area, Func<float, float, Vector4> formula, int samples, bool thin, Action<int, Vector4[]> paint)
    {
        var (above, below, colours) = (new Vector4[area.Width + 1], new Vector4[area.Width + 1], new Vector4[area.Width]);
        Look(area.Top, above);
        for (int y = area.Top; y < area.Bottom; y++)
        {
            Look(y + 1, below);
            for (int x = 0; x < colours.Length; x++)
            {
                Vector4 a = above[x], b = above[x + 1], c = below[x], d = below[x + 1];
                var apart = Vector4.Max(Vector4.Max(a, b), Vector4.Max(c, d)) - Vector4.Min(Vector4.Min(a, b), Vector4.Min(c, d));
                bool plain = !thin && Vector4.LessThanOrEqualAll(apart, Same);
                colours[x] = plain ? (a + b + c + d) / 4 : Average(formula, area.Left + x, y, samples);
            }
            paint(y, colours);
            (above, below) = (below, above);
        }

        void Look(int row, Vector4[] corners)
        {
            for (int x = 0; x < corners.Length; x++) corners[x] = formula(area.Left + x, row);
        }
    }

    private static Vector4 Average(Func<float, float, Vector4> formula, int x, int y, int samples)
    {
        Vector4 sum = default;
        for (int k = 0; k < samples * samples; k++) sum += formula(x + (k % samples + .5f) / samples, y + (k / samples + .5f) / samples);
        return sum / (samples * samples);
    }
}
