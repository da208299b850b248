using SkiaSharp;
using Yearlight.ContentBuilder.Drawing;
using Yearlight.ContentBuilder.Stages;

namespace Yearlight.ContentBuilder.Packing;

/// <summary>Writes a stage: a picture for each layer and part, and `stage.json`.</summary>
public static class StagePacker
{
    public static void Write(Stage stage, string folder)
    {
        Cores.ForEach(stage.Parts.DistinctBy(part => part.Picture), part =>
            PngFile.Write(Path.Combine(folder, part.Picture + ".png"), part.Canvas.Bitmap));
        PngFile.Write(Path.Combine(folder, "thumb.png"), Thumb(stage));
        JsonFile.Write(Path.Combine(folder, "stage.json"), new
        {
            stage.Id,
            stage.Title,
            stage.People,
            stage.Mood,
            Stage.Width,
            Stage.Horizon,
            stage.Light,
            Layers = Cores.Map(stage.Layers, layer => Layer(layer, folder)),
            Parts = stage.Parts.Select(Part),
            stage.Particles,
        });
    }

    /// <summary>The stage as the cards of the selection show it.</summary>
    private static SKBitmap Thumb(Stage stage)
    {
        using var view = new StageView(stage).Draw();
        return view.Resize(new SKImageInfo(StageView.Width * 3 / 8, StageView.Height * 3 / 8, SKColorType.Rgba8888, SKAlphaType.Premul),
            new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
    }

    /// <summary>Layers are mostly air, so their sheets hold only the pieces that show anything.</summary>
    private static object Layer(StageLayer layer, string folder) => new
    {
        layer.Name,
        Picture = layer.Name + ".png",
        layer.Depth,
        layer.IsFloor,
        X = layer.Canvas.Left,
        Y = layer.Canvas.Bottom,
        layer.Canvas.Width,
        layer.Canvas.Height,
        Size = new[] { layer.Canvas.Bitmap.Width, layer.Canvas.Bitmap.Height },
        Patches = PatchSheet.Write(Path.Combine(folder, layer.Name + ".png"), [Sprite(layer.Canvas.Bitmap)]).Single(),
    };

    private static Sprite Sprite(SKBitmap picture)
    {
        var sprite = new Sprite(picture.Width, picture.Height, default);
        picture.GetPixelSpan().CopyTo(sprite.Pixels);
        return sprite;
    }

    private static object Part(StagePart part) => new
    {
        part.Layer,
        Picture = part.Picture + ".png",
        part.X,
        part.Y,
        Width = part.Canvas.Width / part.Frames,
        part.Canvas.Height,
        PivotX = -part.Canvas.Left,
        PivotY = -part.Canvas.Bottom,
        part.Frames,
        part.Rate,
        part.Motion,
        part.Amount,
        part.Period,
        part.Phase,
        part.Adds,
        part.Scale,
        part.Mirrored,
    };
}
