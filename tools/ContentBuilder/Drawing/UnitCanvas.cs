using System.Numerics;
using SkiaSharp;
using static System.MathF;

namespace Yearlight.ContentBuilder.Drawing;

/// <summary>A painted picture measured in game units: x to the right, y up, the fighters' floor line at y 0.</summary>
public sealed class UnitCanvas
{
    /// <param name="tall">More rows than columns per unit, for floors that a game shears.</param>
    public UnitCanvas(float left, float bottom, float right, float top, float pixelsPerUnit = 96, float tall = 1)
    {
        (Left, Bottom, Right, Top, PixelsPerUnit, RowsPerUnit) = (left, bottom, right, top, pixelsPerUnit, pixelsPerUnit * tall);
        Bitmap = Pictures.New((int)Ceiling((right - left) * pixelsPerUnit), (int)Ceiling((top - bottom) * RowsPerUnit));
        Canvas = new(Bitmap);
        Canvas.Scale(pixelsPerUnit, -RowsPerUnit);
        Canvas.Translate(-left, -top);
    }

    public float Left { get; }
    public float Bottom { get; }
    public float Right { get; }
    public float Top { get; }
    public float Width => Right - Left;
    public float Height => Top - Bottom;
    public float PixelsPerUnit { get; }
    public float RowsPerUnit { get; }
    public SKBitmap Bitmap { get; }

    /// <summary>Draws in units. Inside <see cref="Relief"/> it records instead.</summary>
    public SKCanvas Canvas { get; private set; }

    public void Path(SKColor colour, SKPath path)
    {
        using var paint = Fill(colour);
        Canvas.DrawPath(path, paint);
    }

    /// <summary>An outline in SVG letters (M L C Q Z), moved, scaled and mirrored with a negative `side`.</summary>
    public void Svg(string colour, string outline, float x = 0, float y = 0, float scale = 1, float side = 1)
    {
        using var path = SKPath.ParseSvgPathData(outline);
        Canvas.Save();
        Canvas.Translate(x, y);
        Canvas.Scale(scale * side, scale);
        Path(Colours.Skia(colour), path);
        Canvas.Restore();
    }

    public void Polygon(string colour, params ReadOnlySpan<float> points)
    {
        using var path = Outline(points, closed: true);
        Path(Colours.Skia(colour), path);
    }

    public void Rectangle(string colour, float x, float y, float width, float height)
    {
        using var paint = Fill(Colours.Skia(colour));
        Canvas.DrawRect(x, y, width, height, paint);
    }

    public void Oval(string colour, float x, float y, float radiusX, float radiusY, float cover = 1)
    {
        using var paint = Fill(Colours.Skia(colour, cover));
        Canvas.DrawOval(x, y, radiusX, radiusY, paint);
    }

    public void Line(string colour, float width, params ReadOnlySpan<float> points) => Line(Colours.Skia(colour), width, points);

    public void Line(SKColor colour, float width, params ReadOnlySpan<float> points)
    {
        using var path = Outline(points, closed: false);
        using var paint = Fill(colour);
        (paint.IsStroke, paint.StrokeWidth, paint.StrokeCap, paint.StrokeJoin) = (true, width, SKStrokeCap.Round, SKStrokeJoin.Round);
        Canvas.DrawPath(path, paint);
    }

    /// <summary>A stroke along a curve through points, from one width to another; `bulge` widens its middle.</summary>
    public void Horn(string colour, float from, float to, float bulge, params ReadOnlySpan<float> points)
    {
        var middle = Curve(points, 40);
        var outline = new SKPoint[middle.Length * 2];
        for (int i = 0; i < middle.Length; i++)
        {
            float t = i / (middle.Length - 1f), half = (from + (to - from) * t) * .5f * (1 + bulge * Sin(PI * t));
            var way = Vector2.Normalize(middle[Math.Min(middle.Length - 1, i + 1)] - middle[Math.Max(0, i - 1)]);
            var side = new Vector2(-way.Y, way.X) * half;
            outline[i] = new(middle[i].X + side.X, middle[i].Y + side.Y);
            outline[^(i + 1)] = new(middle[i].X - side.X, middle[i].Y - side.Y);
        }
        using var builder = new SKPathBuilder();
        builder.AddPoly(outline, true);
        using var path = builder.Detach();
        Path(Colours.Skia(colour), path);
    }

    /// <summary>A smooth curve through x, y, x, y ... as `steps` + 1 points.</summary>
    public static Vector2[] Curve(ReadOnlySpan<float> points, int steps)
    {
        var through = new Vector3[points.Length / 2];
        for (int i = 0; i < through.Length; i++) through[i] = new(points[i * 2], points[i * 2 + 1], 0);
        var curve = new Vector2[steps + 1];
        for (int i = 0; i <= steps; i++)
        {
            var point = Curves.Through(through, i / (float)steps);
            curve[i] = new(point.X, point.Y);
        }
        return curve;
    }

    /// <summary>A line of land or forest: heights from a formula, filled down to `bottom`.</summary>
    public void Ridge(string colour, float bottom, Func<float, float> height, float step = .04f)
    {
        float from = Left - .1f, to = Right + .1f;
        using var builder = new SKPathBuilder();
        builder.MoveTo(from, bottom);
        for (float x = from; x <= to; x += step) builder.LineTo(x, height(x));
        builder.LineTo(to, bottom);
        builder.Close();
        using var path = builder.Detach();
        Path(Colours.Skia(colour), path);
    }

    /// <summary>Draws a group, then lays flat bands along the edges that face (X, Y): light and shade without any modelling.</summary>
    public void Relief(Action draw, params ReadOnlySpan<(float X, float Y, SKColor Colour)> bands)
    {
        var canvas = Canvas;
        using var recorder = new SKPictureRecorder();
        Canvas = recorder.BeginRecording(new(-999, -999, 999, 999), useRTree: true);
        draw();
        using var group = recorder.EndRecording();
        var place = group.CullRect;             // just around what was drawn; whole layers would take many times longer
        Canvas = canvas;
        Canvas.SaveLayer(place, null);
        Canvas.DrawPicture(group);
        foreach (var (x, y, colour) in bands)
        {
            using var atop = new SKPaint { BlendMode = SKBlendMode.SrcATop };
            using var filter = SKColorFilter.CreateBlendMode(colour, SKBlendMode.SrcIn);
            using var flat = new SKPaint { ColorFilter = filter };
            using var cut = new SKPaint { BlendMode = SKBlendMode.DstOut };
            Canvas.SaveLayer(place, atop);
            Canvas.DrawPicture(group, flat);
            Canvas.Save();
            Canvas.Translate(-x, -y);
            Canvas.DrawPicture(group, cut);
            Canvas.Restore();
            Canvas.Restore();
        }
        Canvas.Restore();
    }

    /// <summary>Air over what is already painted: full at `from`, gone at `to`.</summary>
    public void Haze(string colour, float strength, float from, float to)
    {
        SKColor[] colours = [Colours.Skia(colour, strength), Colours.Skia(colour, 0)];
        using var shader = SKShader.CreateLinearGradient(new(0, from), new(0, to), colours, SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shader, BlendMode = SKBlendMode.SrcATop };
        Canvas.DrawRect(Left, Bottom, Width, Height, paint);
    }

    public void Glow(string colour, float strength, float x, float y, float radius, SKBlendMode mode = SKBlendMode.Screen)
    {
        SKColor[] colours = [Colours.Skia(colour, strength), Colours.Skia(colour, strength * .35f), Colours.Skia(colour, 0)];
        using var shader = SKShader.CreateRadialGradient(new(x, y), radius, colours, [0, .35f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shader, BlendMode = mode };
        Canvas.DrawCircle(x, y, radius, paint);
    }

    /// <summary>Shapes near the lens, out of focus.</summary>
    public void Soft(float blur, Action draw)
    {
        using var filter = SKImageFilter.CreateBlur(blur, blur);
        using var paint = new SKPaint { ImageFilter = filter };
        Canvas.SaveLayer(paint);
        draw();
        Canvas.Restore();
    }

    /// <summary>Paints every pixel from a formula of its place; W is the cover.</summary>
    /// <param name="thin">As <see cref="Sampling.EachRow"/> tells.</param>
    public void Pixels(Func<float, float, Vector4> formula, int samples = 2, bool thin = false) =>
        Paint(SKRectI.Create(Bitmap.Width, Bitmap.Height), formula, samples, thin, grain: .9f);

    /// <summary>Paints a part of the picture from a formula.</summary>
    public void Pixels(
        float left, float bottom, float right, float top, Func<float, float, Vector4> formula, int samples = 2, bool thin = false) => Paint(new(
        Math.Clamp((int)((left - Left) * PixelsPerUnit), 0, Bitmap.Width), Math.Clamp((int)((Top - top) * RowsPerUnit), 0, Bitmap.Height),
        Math.Clamp((int)((right - Left) * PixelsPerUnit) + 1, 0, Bitmap.Width),
            Math.Clamp((int)((Top - bottom) * RowsPerUnit) + 1, 0, Bitmap.Height)),
        formula, samples, thin, grain: 0);

    /// <param name="grain">Noise of less than one step, which hides bands in long gradients.</param>
    private unsafe void Paint(SKRectI area, Func<float, float, Vector4> formula, int samples, bool thin, float grain)
    {
        const int band = 32;                    // rows that are painted one after the other
        byte* pixels = (byte*)Bitmap.GetPixels();
        int width = Bitmap.Width;
        Cores.For(0, (area.Height + band - 1) / band, i =>
        {
            var rows = new SKRectI(area.Left, area.Top + i * band, area.Right, Math.Min(area.Bottom, area.Top + (i + 1) * band));
            Sampling.EachRow(rows, Look, samples, thin, (y, colours) =>
            {
                for (int x = area.Left; x < area.Right; x++)
                {
                    var colour = colours[x - area.Left];
                    if (colour.W == 0) continue;
                    float noise = grain > 0 ? (Noise.Hash(x, y) - .5f) * grain : 0;
                    byte* pixel = pixels + (y * width + x) * 4;
                    pixel[3] = (byte)Math.Clamp(colour.W * 255 + pixel[3] * (1 - colour.W) + .5f, 0, 255);
                    for (int k = 0; k < 3; k++) pixel[k] = (byte)Math.Clamp(colour[k] * 255 + pixel[k] * (1 - colour.W) + .5f + noise, 0,
                        pixel[3]);
                }
            });
        });

        Vector4 Look(float x, float y)
        {
            var colour = formula(Left + x / PixelsPerUnit, Top - y / RowsPerUnit);
            return colour.W <= 0 ? default : Vector4.Clamp(colour with { W = 1 }, Vector4.Zero, Vector4.One) * Min(1, colour.W);
        }
    }

    private static SKPath Outline(ReadOnlySpan<float> points, bool closed)
    {
        using var builder = new SKPathBuilder();
        builder.MoveTo(points[0], points[1]);
        for (int i = 2; i < points.Length; i += 2) builder.LineTo(points[i], points[i + 1]);
        if (closed) builder.Close();
        return builder.Detach();
    }

    private static SKPaint Fill(SKColor colour) => new() { Color = colour, IsAntialias = true };
}
