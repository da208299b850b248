using SkiaSharp;
using Yearlight.ContentBuilder.Drawing;
using Yearlight.ContentBuilder.Packing;
using Yearlight.Platform.Drawing.Figures;

namespace Yearlight.ContentBuilder.Judging;

/// <summary>Plays a fighter's built files just as a game does: it shows how to read them, and what came out.</summary>
public sealed class BuiltFighter
{
    private readonly FighterIndex _index;
    private readonly SKBitmap _figures;
    private readonly SKBitmap _lights;
    private readonly SKBitmap? _secondFigures;
    private readonly SKBitmap? _secondLights;

    public BuiltFighter(string output, string id)
    {
        string folder = Path.Combine(output, "parts", "fighters", id);
        _index = JsonFile.Read<FighterIndex>(Path.Combine(folder, FighterPacker.IndexFile)) ?? throw new FileNotFoundException(
            $"{folder} was not built");
        var figures = PngFile.Read(Path.Combine(folder, FighterPacker.FigureFile));
        var lights = PngFile.Read(Path.Combine(folder, FighterPacker.LightFile));
        (_figures, _lights) = (Bitmap(figures), Bitmap(lights));
        if (!_index.SecondColours) return;
        byte[] cubes = PngFile.Read(Path.Combine(folder, SecondColours.File)).Pixels;
        PictureDye.Apply(cubes, figures.Pixels, isLight: false);
        PictureDye.Apply(cubes, lights.Pixels, isLight: true);
        (_secondFigures, _secondLights) = (Bitmap(figures), Bitmap(lights));
    }

    /// <summary>Draws one frame with its pivot at 0, 0.</summary>
    public void Draw(SKCanvas canvas, string clip, int frame, bool second = false)
    {
        var shown = _index.Clips[clip];
        Draw(canvas, second ? _secondFigures! : _figures, _index.Pictures[shown.Picture[frame]], 1);
        if (shown.Light[frame] >= 0) Draw(canvas, second ? _secondLights! : _lights, _index.Lights[shown.Light[frame]],
            FighterPacker.LightScale);
    }

    /// <summary>The contact or the middle of every clip, with its boxes; below it the second colours.</summary>
    public SKBitmap Sheet()
    {
        var moments = _index.Clips.Select(c => (c.Key, Frame: c.Value.Hits?.Keys.First() ?? c.Value.Frames / 2)).ToArray();
        var shown = moments.Select(m => (m.Key, m.Frame, Second: false)).Concat(_index.SecondColours
            ? moments.Select(m => (m.Key, m.Frame, Second: true)) : []).ToArray();
        return ContactSheet.Draw([.. shown.Select(s => $"{s.Key} {s.Frame}")], 8, 330, 320, (canvas, i) =>
        {
            canvas.Translate(150, 270);
            canvas.Scale(.6f);
            Draw(canvas, shown[i].Key, shown[i].Frame, shown[i].Second);
            if (!shown[i].Second) DrawBoxes(canvas, _index.Clips[shown[i].Key], shown[i].Frame);
            canvas.ResetMatrix();
            canvas.Translate(i % 8 * 330, i / 8 * 320);
        });
    }

    private void DrawBoxes(SKCanvas canvas, ClipIndex clip, int frame)
    {
        Outline(canvas, clip.Body, new SKColor(0x3c, 0xe6, 0x78));
        if (clip.Hits != null && clip.Hits.TryGetValue(frame, out var hit)) Outline(canvas, hit, new SKColor(0xff, 0x3c, 0x3c));
    }

    private void Outline(SKCanvas canvas, float[] box, SKColor colour)
    {
        float unit = _index.PixelsPerUnit;
        using var paint = new SKPaint { Color = colour, IsStroke = true, StrokeWidth = 3 };
        canvas.DrawRect(new SKRect(box[0] * unit, -box[3] * unit, box[2] * unit, -box[1] * unit), paint);
    }

    private static void Draw(SKCanvas canvas, SKBitmap sheet, int[][] patches, int scale)
    {
        using var image = SKImage.FromBitmap(sheet);
        foreach (var p in patches)
            canvas.DrawImage(image, SKRect.Create(p[0], p[1], p[2], p[3]), SKRect.Create(p[4], p[5], p[2] * scale, p[3] * scale),
                new SKSamplingOptions(SKFilterMode.Linear));
    }

    private static SKBitmap Bitmap((int Width, int Height, byte[] Pixels) picture) =>
        Pictures.From(picture.Width, picture.Height, picture.Pixels);
}
