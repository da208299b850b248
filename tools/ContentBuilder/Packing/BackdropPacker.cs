using Yearlight.ContentBuilder.Drawing;
using Yearlight.ContentBuilder.Effects;

namespace Yearlight.ContentBuilder.Packing;

/// <summary>Writes the full-screen backgrounds, a picture for each frame.</summary>
public static class BackdropPacker
{
    public static void Write(string folder)
    {
        var frames = Backdrops.Names.SelectMany(name => Enumerable.Range(0, Backdrops.Frames).Select(frame => (name, frame)));
        Cores.ForEach(frames, f => PngFile.Write(Path.Combine(folder, $"{f.name}-{f.frame}.png"), Backdrops.Paint(f.name, f.frame).Bitmap));
        JsonFile.Write(Path.Combine(folder, "backdrops.json"), new { Backdrops.Names, Backdrops.Frames, Rate = Backdrops.FramesPerSecond });
    }
}
