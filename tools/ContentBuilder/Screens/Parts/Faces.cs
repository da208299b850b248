using SkiaSharp;
using static Yearlight.ContentBuilder.Screens.Pen;
using static Yearlight.ContentBuilder.Screens.Theme;

namespace Yearlight.ContentBuilder.Screens.Parts;

/// <summary>Frames of fighters' faces. They lean like everything else; pictures are cut to the same slab.</summary>
public static class Faces
{
    public static void AddTo(PieceSet set)
    {
        foreach (var (n, s) in new[] { ("l", 96f), ("m", 76f), ("s", 48f) })
        {
            float w = s * 1.12f, d = s * Lean / 2;
            SKPath Face(float o) => Slab(d + o, o, w - d * 2 - o * 2, s - o * 2);
            void Ring(string name, string use, SKColor air, params (SKColor C, float W)[] lines) => set.Add(name, w, s, use, canvas =>
            {
                using var path = Face(1.5f);
                if (air.Alpha > 0)
                {
                    canvas.Save();
                    canvas.ClipPath(path, SKClipOperation.Difference, true);
                    Soft(canvas, path, air, 9);
                    canvas.Restore();
                }
                foreach (var l in lines) canvas.Draw(path, Line(l.C, l.W));
            }, null, [18, 18, 18, 18]);
            set.Add($"face-{n}-ground", w, s, "ground behind a face", canvas =>
            {
                using var path = Face(1);
                canvas.Draw(path, Down(0, s, Colour("#5a4a92"), Colour("#2a2760")));
            });
            Ring($"face-{n}-idle", "face frame at rest", SKColor.Empty, (Colour("night"), 4), (Colour("mist/70"), 1.4f));
            Ring($"face-{n}-focus", "face with the focus of player 1", Colour("ember"), (Colour("wine"), 10), (Colour("lamp"), 6),
                (Colour("white"), 2));
            Ring($"face-{n}-focus2", "face with the focus of player 2", Colour("bolt"), (Colour("dusk"), 10), (Colour("bolt"), 6),
                (Colour("white"), 2));
            Ring($"face-{n}-picked", "face already picked", SKColor.Empty, (Colour("night"), 5), (Colour("tide"), 3));
            set.Add($"face-{n}-mask", w, s, "cuts a square face picture to the frame (multiply alpha)", canvas =>
            {
                using var path = Face(1.5f);
                canvas.Draw(path, Fill(SKColors.White));
            });
            set.Add($"face-{n}-shade", w, s, "over a face that is locked, lost or used", canvas =>
            {
                using var path = Face(1);
                canvas.Draw(path, Fill(Colour("night").WithAlpha(178)));
            });
        }
    }
}
