using SkiaSharp;
using Yearlight.ContentBuilder.Drawing;
using static System.MathF;

namespace Yearlight.ContentBuilder.Stages;

/// <summary>Draws a stage as a game does, for looking at it.</summary>
/// <param name="camera">The place in the middle of the screen.</param>
/// <param name="units">Units across the screen.</param>
public sealed class StageView(Stage stage, float camera = 0, float time = 1.37f, float units = Stage.ClosestView)
{
    public const int Width = 1280, Height = 720;

    /// <summary>The fighters' line on the screen.</summary>
    public const float FloorLine = 598;

    public float PixelsPerUnit => Width / units;

    /// <summary>A place of the fighters' plane on the screen.</summary>
    public SKPoint Screen(float x, float y = 0) => new(Width / 2f + (x - camera) * PixelsPerUnit, FloorLine - y * PixelsPerUnit);

    /// <param name="fighters">Draws what stands on the stage.</param>
    public SKBitmap Draw(Action<SKCanvas>? fighters = null)
    {
        var picture = Pictures.New(Width, Height);
        using var canvas = new SKCanvas(picture);
        foreach (var layer in stage.Layers.Where(l => l.Depth <= 1)) Draw(canvas, layer);
        foreach (var particles in stage.Particles.Where(p => p.Depth < 1)) Scatter(canvas, particles);
        fighters?.Invoke(canvas);
        foreach (var layer in stage.Layers.Where(l => l.Depth > 1)) Draw(canvas, layer);
        foreach (var particles in stage.Particles.Where(p => p.Depth >= 1)) Scatter(canvas, particles);
        return picture;
    }

    private void Draw(SKCanvas canvas, StageLayer layer)
    {
        canvas.Save();
        canvas.Translate(Width / 2f, FloorLine);
        canvas.Scale(PixelsPerUnit, -PixelsPerUnit);
        if (layer.IsFloor) canvas.Concat(new SKMatrix(1, camera / Stage.Horizon, -camera, 0, 1, 0, 0, 0, 1));
        else canvas.Translate(-camera * layer.Depth, 0);
        Lay(canvas, layer.Canvas, SKRect.Create(layer.Canvas.Bitmap.Width, layer.Canvas.Bitmap.Height), layer.Canvas.Width, null);
        foreach (var part in stage.Parts.Where(p => p.Layer == layer.Name)) Move(canvas, part);
        canvas.Restore();
    }

    private void Move(SKCanvas canvas, StagePart part)
    {
        float turn = time / part.Period + part.Phase, wave = Sin(turn * 2 * PI);
        canvas.Save();
        canvas.Translate(part.X, part.Y);
        switch (part.Motion)
        {
            case Motion.Drift: canvas.Translate(part.Amount * (turn - Floor(turn) - .5f), 0); break;
            case Motion.Bob or Motion.Watch: canvas.Translate(0, wave * part.Amount); break;
            case Motion.Swing: canvas.RotateDegrees(wave * part.Amount); break;
        }
        canvas.Scale(part.Mirrored ? -part.Scale : part.Scale, part.Scale);
        float strength = part.Motion == Motion.Flicker ? 1 - part.Amount * (.5f + .5f * wave) : 1;
        using var paint = new SKPaint { BlendMode = part.Adds ? SKBlendMode.Plus : SKBlendMode.SrcOver,
            Color = new(255, 255, 255, (byte)(255 * strength)) };
        int frame = part.Frames > 1 ? (int)(time * part.Rate + part.Phase * part.Frames) % part.Frames : 0;
        float width = part.Canvas.Bitmap.Width / (float)part.Frames;
        Lay(canvas, part.Canvas, SKRect.Create(frame * width, 0, width, part.Canvas.Bitmap.Height), part.Canvas.Width / part.Frames, paint);
        canvas.Restore();
    }

    private static void Lay(SKCanvas canvas, UnitCanvas picture, SKRect part, float width, SKPaint? paint)
    {
        canvas.Save();
        canvas.Translate(picture.Left, picture.Top);
        canvas.Scale(1, -1);
        using var image = SKImage.FromBitmap(picture.Bitmap);
        canvas.DrawImage(image, part, SKRect.Create(width, picture.Height), new SKSamplingOptions(SKFilterMode.Linear), paint);
        canvas.Restore();
    }

    private void Scatter(SKCanvas canvas, Particles particles)
    {
        using var paint = new SKPaint { IsAntialias = true, BlendMode = particles.Adds ? SKBlendMode.Plus : SKBlendMode.SrcOver };
        float span = units + 2, height = particles.Heights.To - particles.Heights.From;
        for (int i = 0; i < particles.Count; i++)
        {
            float a = Noise.Pick(i, 5), b = Noise.Pick(i, 6), c = Noise.Pick(i, 7), d = Noise.Pick(i, 8);
            float x = a * span + particles.Speed.X * time * (.7f + .6f * c) - camera * particles.Depth
                + Sin(time * 2 + d * 9) * particles.Sway;
            float y = b * height + particles.Speed.Y * time * (.7f + .6f * d);
            x -= Floor(x / span) * span + span / 2;
            y -= Floor(y / height) * height - particles.Heights.From;
            float size = (particles.Size.From + (particles.Size.To - particles.Size.From) * c * c) * PixelsPerUnit;
            paint.Color = Colours.Skia(particles.Colour, .55f + .45f * d);
            canvas.Save();
            canvas.Translate(Width / 2f + x * PixelsPerUnit, FloorLine - y * PixelsPerUnit);
            if (particles.Kind == "rain") DrawDrop(canvas, particles, size, paint);
            else if (particles.Kind is "leaf" or "petal" or "feather") DrawLeaf(canvas, particles, size, a * 360 + time * 90 * (b - .5f),
                time * 3 + c * 7, paint);
            else DrawGrain(canvas, particles, size, paint);
            canvas.Restore();
        }
    }

    private static void DrawDrop(SKCanvas canvas, Particles particles, float length, SKPaint paint)
    {
        (paint.IsStroke, paint.StrokeWidth) = (true, Max(1, length * .045f));
        canvas.DrawLine(0, 0, particles.Speed.X / Abs(particles.Speed.Y) * length, length, paint);
    }

    private static void DrawLeaf(SKCanvas canvas, Particles particles, float size, float angle, float flutter, SKPaint paint)
    {
        string outline = particles.Kind == "feather" ? "M-1 0C-.6 .35 .5 .3 1 0C.5 -.18 -.6 -.3 -1 0Z"
            : "M-1 0C-.4 .7 .5 .6 1 0C.5 -.5 -.4 -.6 -1 0Z";
        using var path = SKPath.ParseSvgPathData(outline);
        canvas.RotateDegrees(angle);
        canvas.Scale(size, size * (.25f + .5f * Abs(Sin(flutter))));
        canvas.DrawPath(path, paint);
    }

    private static void DrawGrain(SKCanvas canvas, Particles particles, float size, SKPaint paint)
    {
        var colour = paint.Color;
        foreach (var (radius, strength) in particles.Adds ? new[] { (4.2f, .05f), (3f, .07f), (1.9f, .14f) } : [])
        {
            paint.Color = colour.WithAlpha((byte)(colour.Alpha * strength));
            canvas.DrawCircle(0, 0, size * radius, paint);
        }
        paint.Color = colour;
        canvas.DrawCircle(0, 0, size, paint);
    }
}
