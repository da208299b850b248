using SkiaSharp;
using static Yearlight.ContentBuilder.Screens.Pen;
using static Yearlight.ContentBuilder.Screens.Theme;

namespace Yearlight.ContentBuilder.Screens;

/// <summary>Text in the faces of the theme; what the display face lacks is taken from the body face.</summary>
public static class Lettering
{
    /// <param name="y">The middle of the line.</param>
    /// <param name="align">0 begins at x, .5 has its middle there, 1 ends there.</param>
    /// <param name="track">Added between letters.</param>
    /// <param name="edge">A rim behind the letters.</param>
    public static void Text(
        SKCanvas canvas, string text, float x, float y, SKTypeface face, float size, SKColor colour,
        float align = 0, float track = 0, SKColor? edge = null, float edgeWidth = 4)
    {
        float at = x - Width(text, face, size, track) * align, baseline = y + size * (face == Display ? .345f : .365f);
        using var fill = Fill(colour);
        using var rim = Line(edge ?? SKColors.Transparent, edgeWidth, SKStrokeJoin.Round);
        foreach (var (run, runFace) in Runs(text, face))
        {
            using var font = Font(runFace, size);
            foreach (var part in track == 0 ? [run] : run.EnumerateRunes().Select(r => r.ToString()))
            {
                if (edge != null) canvas.DrawText(part, at, baseline, SKTextAlign.Left, font, rim);
                canvas.DrawText(part, at, baseline, SKTextAlign.Left, font, fill);
                at += font.MeasureText(part) + track;
            }
        }
    }

    public static float Width(string text, SKTypeface face, float size, float track = 0) => Runs(text, face).Sum(run =>
    {
        using var font = Font(run.Face, size);
        return font.MeasureText(run.Text) + track * run.Text.Length;
    });

    /// <summary>Text as one outline that leans to the right.</summary>
    public static SKPath Outline(string text, SKTypeface face, float size, float lean = 0, float track = 0)
    {
        using var builder = new SKPathBuilder();
        using var font = Font(face, size);
        float at = 0;
        foreach (var letter in text.EnumerateRunes().Select(r => r.ToString()))
        {
            using var path = font.GetTextPath(letter, new SKPoint(at, 0));
            builder.AddPath(path);
            at += font.MeasureText(letter) + track;
        }
        using var upright = builder.Detach();
        var leaning = new SKPath();
        upright.Transform(SKMatrix.CreateSkew(-lean, 0), leaning);
        return leaning;
    }

    private static IEnumerable<(string Text, SKTypeface Face)> Runs(string text, SKTypeface face)
    {
        using var font = new SKFont(face);
        string run = "";
        var current = face;
        foreach (var letter in text.EnumerateRunes())
        {
            var known = font.GetGlyph(letter.Value) != 0 ? face : Body;
            if (known != current && run != "")
            {
                yield return (run, current);
                run = "";
            }
            current = known;
            run += letter.ToString();
        }
        if (run != "") yield return (run, current);
    }

    private static SKFont Font(SKTypeface face, float size) =>
        new(face, size) { Subpixel = true, Edging = SKFontEdging.Antialias, Hinting = SKFontHinting.None };
}
