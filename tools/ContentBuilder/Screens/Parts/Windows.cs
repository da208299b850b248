using SkiaSharp;
using static Yearlight.ContentBuilder.Screens.Pen;
using static Yearlight.ContentBuilder.Screens.Theme;

namespace Yearlight.ContentBuilder.Screens.Parts;

/// <summary>
/// The big leaning windows of stages and of fighters in their order. The picture goes under the mask, the frame on top.
/// </summary>
public static class Windows
{
    public static void AddTo(PieceSet set)
    {
        foreach (var (n, w, h) in new[] { ("stage", 640f, 360f), ("thumb", 196f, 110f), ("slot", 164f, 410f) })
        {
            float d = h * Lean / 2;
            SKPath Window() => Slab(d, 0, w, h);
            set.Add($"{n}-mask", w + d * 2, h, "window: shape of the picture", canvas =>
            {
                using var path = Window();
                canvas.Draw(path, Fill(SKColors.White));
            });
            set.Add($"{n}-idle", w + d * 2, h, "window at rest", canvas =>
            {
                using var path = Window();
                canvas.Draw(path, Line(Colour("night"), 6));
                canvas.Draw(path, Line(Colour("mist/80"), 1.6f));
            }, null, [4, 4, 4, 4]);
            set.Add($"{n}-done", w + d * 2, h, "window, chosen", canvas =>
            {
                using var path = Window();
                canvas.Draw(path, Line(Colour("night"), 7));
                canvas.Draw(path, Line(Colour("tide"), 3.4f));
            }, null, [4, 4, 4, 4]);
            set.Add($"{n}-focus", w + d * 2, h, "window with the focus", canvas =>
            {
                using var path = Window();
                canvas.Save();
                canvas.ClipPath(path, SKClipOperation.Difference, true);
                Soft(canvas, path, Colour("ember/95"), 13);
                canvas.Restore();
                canvas.Draw(path, Line(Colour("wine"), 13));
                canvas.Draw(path, Line(Colour("lamp"), 7));
                canvas.Draw(path, Line(Colour("white"), 2));
            }, null, [26, 26, 26, 26]);
        }
    }
}
