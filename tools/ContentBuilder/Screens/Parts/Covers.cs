using SkiaSharp;
using static Yearlight.ContentBuilder.Drawing.Noise;
using static Yearlight.ContentBuilder.Screens.Ornaments;
using static Yearlight.ContentBuilder.Screens.Pen;
using static Yearlight.ContentBuilder.Screens.Theme;

namespace Yearlight.ContentBuilder.Screens.Parts;

/// <summary>The two halves that meet between scenes. Each bears its part of the game's name.</summary>
public static class Covers
{
    private const float NameSize = .92f;

    public static void AddTo(PieceSet set)
    {
        set.Add("cover-left", 760, 720, "transition: the tide's half, slides in from the left", canvas =>
        {
            canvas.ClipPath(Polygon(0, 0, 748, 0, 748 - 720 * Lean, 720, 0, 720), SKClipOperation.Intersect, true);
            canvas.Draw(Polygon(0, 0, 760, 0, 760, 720, 0, 720), Down(0, 720, Colour("#123f5c"), Colour("night")));
            Glow(canvas, 560, 210, 300, Colour("tide/50"));
            Waves(canvas, 0, 96, 760, 700, [Colour("#1b6a7c"), Colour("#175c72"), Colour("#134e66"), Colour("#104159"), Colour("#0d344c"),
                Colour("#0a273e")], Colour("foam/80"), 2);
            canvas.Draw(Polygon(738, 0, 748, 0, 748 - 720 * Lean, 720, 738 - 720 * Lean, 720), Fill(Colour("lamp")));
            Logo.Draw(canvas, 640, 350, NameSize);
        });
        set.Add("cover-right", 760, 720, "transition: the raven's half, slides in from the right", canvas =>
        {
            canvas.ClipPath(Polygon(12 + 720 * Lean, 0, 760, 0, 760, 720, 12, 720), SKClipOperation.Intersect, true);
            canvas.Draw(Polygon(0, 0, 760, 0, 760, 720, 0, 720), Down(0, 720, Colour("#241d4c"), Colour("night")));
            for (int i = 0; i < 34; i++)
            {
                bool red = i % 7 == 3;
                float row = i / 4, x = 880 - i % 4 * 175 - row % 2 * 70, y = -90 + row * 92;
                Feather(canvas, x, y, 300 + 50 * Scatter(i), 124 + 9 * Scatter(i, 2), 44, red ? Colour("#7a2444") : Colour("#292658"), red
                    ? Colour("#a83450") : Colour("#3c387c"), i);
            }
            canvas.Draw(Polygon(12 + 720 * Lean, 0, 22 + 720 * Lean, 0, 22, 720, 12, 720), Fill(Colour("lamp")));
            Logo.Draw(canvas, 121, 350, NameSize);
        });
    }
}
