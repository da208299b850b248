using SkiaSharp;
using static Yearlight.ContentBuilder.Screens.Ornaments;
using static Yearlight.ContentBuilder.Screens.Pen;
using static Yearlight.ContentBuilder.Screens.Theme;

namespace Yearlight.ContentBuilder.Screens.Parts;

/// <summary>Buttons in three sizes: idle is unlit, focus is lit.</summary>
public static class Buttons
{
    /// <summary>Heights, how far the flame of the focus reaches beyond the slab, and how far into it: smaller buttons stand side by side.</summary>
    private static readonly (string Size, float Height, float Flame, float Torn)[] Sizes = [("l", 64, 76, 28), ("m", 52, 42, 28), ("s", 40, 14, 14)];

    public static void AddTo(PieceSet set)
    {
        foreach (var (size, h, flame, torn) in Sizes)
        {
            float d = h * Lean / 2, w = 280;
            float[] slice = [h * .5f + 14, 0, h * .5f + 14, 0], lit = [h * .6f + 26, 0, flame + 42, 0];
            set.Add($"button-{size}-idle", w, h, "button at rest", canvas =>
            {
                using var path = Slab(d, 0, w - d * 2, h);
                canvas.Draw(path, Across(0, w, Colour("#232250"), Colour("#232250"), Colour("#1d1c40")));
                using (var paint = Line(Colour("mist/40"), 1.2f)) canvas.DrawPath(path, paint);
                canvas.DrawSlab(d, 0, 5, h, Fill(Colour("bronze")));
            }, slice);
            void Lit(string name, SKColor[] heat, SKColor air, string use) => set.Add(name, w, h, use, canvas =>
            {
                using (var path = Slab(d + 4, 3, w - d * 2 - 30, h - 6)) Soft(canvas, path, air, 11);
                Streak(canvas, -2, -3, w + flame, h + 7, 34, flame + torn, heat, 3);
            }, lit, [26, 18, flame + 2, 18]);
            Lit($"button-{size}-focus", Lamplight, Colour("ember/85"), "focus of player 1, and of any single player");
            Lit($"button-{size}-focus2", Lightning, Colour("bolt/85"), "focus of player 2");
            Lit($"button-{size}-press", [Colour("white"), Colour("white"), Colour("flame"), Colour("ember")], Colour("flame/90"),
                "pressed, two frames");
            set.Add($"button-{size}-held", w, h, "chosen, while the focus is elsewhere", canvas =>
            {
                canvas.DrawSlab(d, 0, w - d * 2, h, Across(0, w, Colour("#6a2f4a"), Colour("#3c2250")), Line(Colour("lamp"), 1.8f));
                canvas.DrawSlab(d, 0, 10, h, Fill(Colour("lamp")));
            }, slice);
            set.Add($"button-{size}-off", w, h, "disabled", canvas =>
            {
                using var path = Slab(d + 1, 1, w - d * 2 - 2, h - 2);
                canvas.Draw(path, Fill(Colour("night/55")));
                using var paint = Line(Colour("mist/35"), 1.2f);
                paint.PathEffect = SKPathEffect.CreateDash([7, 5], 0);
                canvas.DrawPath(path, paint);
            }, slice);
        }
    }
}
