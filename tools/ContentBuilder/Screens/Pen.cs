using System.Numerics;
using SkiaSharp;
using Yearlight.ContentBuilder.Drawing;
using static System.MathF;
using static Yearlight.ContentBuilder.Screens.Theme;

namespace Yearlight.ContentBuilder.Screens;

/// <summary>Shapes and paints of the interface.</summary>
public static class Pen
{
    public static SKPath Polygon(params SKPoint[] points)
    {
        using var builder = new SKPathBuilder();
        builder.AddPoly(points, true);
        return builder.Detach();
    }

    /// <summary>Points as x, y, x, y ...</summary>
    public static SKPath Polygon(params float[] points) =>
        Polygon([.. points.Chunk(2).Select(point => new SKPoint(point[0], point[1]))]);

    /// <summary>A slab that leans to the right; x and w are measured on its middle line.</summary>
    public static SKPath Slab(float x, float y, float width, float height)
    {
        float d = height * Lean / 2;
        return Polygon(x + d, y, x + width + d, y, x + width - d, y + height, x - d, y + height);
    }

    /// <summary>
    /// A stroke cut like a blade: a smooth spine with a width at each of its points (x, y, width ...), a flat chisel start, and a sharp
    /// end where the last width is 0.
    /// </summary>
    public static SKPath Blade(float[] points, float chisel = .35f)
    {
        var spine = Spine(points);
        var outline = new SKPoint[spine.Count * 2];
        for (int i = 0; i < spine.Count; i++)
        {
            var way = spine[Math.Min(spine.Count - 1, i + 1)] - spine[Math.Max(0, i - 1)];
            way /= Max(.001f, new Vector2(way.X, way.Y).Length());
            float half = spine[i].Z / 2, cut = i == 0 ? half * chisel * 2 : 0;
            outline[i] = new(spine[i].X - way.Y * half + way.X * cut, spine[i].Y + way.X * half + way.Y * cut);
            outline[^(i + 1)] = new(spine[i].X + way.Y * half - way.X * cut, spine[i].Y - way.X * half - way.Y * cut);
        }
        return Polygon(outline);
    }

    private static List<Vector3> Spine(float[] points)
    {
        int last = points.Length / 3 - 1;
        Vector3 At(int i) => new(points.AsSpan(Math.Clamp(i, 0, last) * 3, 3));
        var spine = new List<Vector3>();
        for (int i = 0; i < last; i++)
            for (int step = 0; step < 14; step++)
            {
                float t = step / 14f;
                var w = Curves.Weights(t);
                var point = At(i - 1) * w.X + At(i) * w.Y + At(i + 1) * w.Z + At(i + 2) * w.W;
                spine.Add(point with { Z = Max(0, At(i).Z + (At(i + 1).Z - At(i).Z) * t) });
            }
        spine.Add(At(last));
        return spine;
    }

    public static SKPaint Fill(SKColor c) => new() { Color = c, IsAntialias = true };

    public static SKPaint Line(SKColor c, float width, SKStrokeJoin join = SKStrokeJoin.Miter) =>
        new() { Color = c, IsAntialias = true, IsStroke = true, StrokeWidth = width, StrokeJoin = join, StrokeMiter = 6 };

    /// <summary>From colour to colour, downwards.</summary>
    public static SKPaint Down(float y0, float y1, params SKColor[] c) =>
        new() { IsAntialias = true, Shader = SKShader.CreateLinearGradient(new(0, y0), new(0, y1), c, SKShaderTileMode.Clamp) };

    /// <summary>From colour to colour, to the right.</summary>
    public static SKPaint Across(float x0, float x1, params SKColor[] c) =>
        new() { IsAntialias = true, Shader = SKShader.CreateLinearGradient(new(x0, 0), new(x1, 0), c, SKShaderTileMode.Clamp) };

    /// <summary>Draws with a paint that is used only once.</summary>
    public static void Draw(this SKCanvas canvas, SKPath path, SKPaint paint)
    {
        canvas.DrawPath(path, paint);
        paint.Dispose();
    }

    /// <summary>Draws a <see cref="Slab"/> in one paint over the other.</summary>
    public static void DrawSlab(this SKCanvas canvas, float x, float y, float width, float height, params ReadOnlySpan<SKPaint> paints)
    {
        using SKPath path = Slab(x, y, width, height);
        foreach (SKPaint paint in paints) canvas.Draw(path, paint);
    }

    public static void Glow(SKCanvas canvas, float x, float y, float r, SKColor colour, float squash = 1,
        SKBlendMode mode = SKBlendMode.Screen)
    {
        using var s = SKShader.CreateRadialGradient(new(0, 0), r, [colour, colour.WithAlpha((byte)(colour.Alpha * .38f)),
            colour.WithAlpha(0)], [0, .38f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = s, BlendMode = mode, IsAntialias = true };
        canvas.Save();
        canvas.Translate(x, y);
        canvas.Scale(1, squash);
        canvas.DrawCircle(0, 0, r, paint);
        canvas.Restore();
    }

    /// <summary>A blurred shape: glow or shadow.</summary>
    public static void Soft(SKCanvas canvas, SKPath path, SKColor colour, float blur)
    {
        using var paint = Fill(colour);
        paint.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur);
        canvas.DrawPath(path, paint);
    }
}
