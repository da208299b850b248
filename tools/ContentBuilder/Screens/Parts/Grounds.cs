using SkiaSharp;
using static Yearlight.ContentBuilder.Drawing.Noise;
using static Yearlight.ContentBuilder.Screens.Ornaments;
using static Yearlight.ContentBuilder.Screens.Pen;
using static Yearlight.ContentBuilder.Screens.Theme;

namespace Yearlight.ContentBuilder.Screens.Parts;

/// <summary>Full-screen grounds of menus.</summary>
public static class Grounds
{
    public static void AddTo(PieceSet set)
    {
        set.Add("ground", 1280, 720, "ground of menu screens: the tide below, the raven above, the lamp between", canvas =>
        {
            canvas.Draw(Polygon(0, 0, 1280, 0, 1280, 720, 0, 720), Down(0, 720, Colour("#17133a"), Colour("#2b2058"), Colour("#1b2a52")));
            Glow(canvas, 930, 330, 520, Colour("#8a3a5a").WithAlpha(150));
            Glow(canvas, 930, 330, 230, Colour("ember/50"));
            using (var paint = Line(Colour("lamp/16"), 2))
                for (int i = 0; i < 5; i++)
                {
                    paint.StrokeWidth = i % 2 == 0 ? 9 : 1.6f;
                    canvas.DrawCircle(930, 330, 190 + i * 62, paint);
                }
            for (int i = 0; i < 11; i++)
                Feather(canvas, 1330 - i * 44, -46 + i % 3 * 10, 330 - i * 13, 104 + i * 5.5f, 40, i % 4 == 2 ? Colour("#4a1a42")
                    : Colour("#211c4a"), i % 4 == 2 ? Colour("#6e2450") : Colour("#322c68"), i + 3);
            Waves(canvas, 0, 590, 1280, 170, [Colour("#16385c"), Colour("#122f50"), Colour("#0e2542"), Colour("#0b1c34")],
                Colour("tide/38"), 3);
            for (int i = 0; i < 46; i++)
                Glow(canvas, 1280 * Scatter(i, 1), 100 + 560 * Scatter(i, 2), 3 + 5 * Scatter(i, 3), Colour("lamp/60"));
        });
        // Menus hold every piece in memory, so the four of them are drawn smaller than they are shown.
        const float size = .625f;
        foreach (bool leftIsRaven in new[] { false, true })
            foreach (bool rightIsRaven in new[] { false, true })
                set.Add($"duel-{People(leftIsRaven)}-{People(rightIsRaven)}", 1280 * size, 720 * size,
                    "ground of two sides, each in the colours of its people, cut by light", canvas =>
                    {
                        canvas.Scale(size);
                        Duel(canvas, leftIsRaven, rightIsRaven);
                    });
    }

    private static string People(bool isRaven) => isRaven ? "raven" : "tide";

    private static void Duel(SKCanvas canvas, bool leftIsRaven, bool rightIsRaven)
    {
        const float m = 640;
        float d = 360 * Lean;
        Half(canvas, leftIsRaven, isRight: false);
        canvas.Save();
        canvas.ClipPath(Polygon(m + d, 0, 1280, 0, 1280, 720, m - d, 720), SKClipOperation.Intersect, true);
        Half(canvas, rightIsRaven, isRight: true);
        // Two of one people: the second side lies in another light.
        if (leftIsRaven == rightIsRaven) canvas.Draw(Polygon(0, 0, 1280, 0, 1280, 720, 0, 720), Fill(Colour(rightIsRaven ? "#10206a/46" : "#2a8a5a/38")));
        canvas.Restore();
        Glow(canvas, m, 360, 420, Colour("ember/60"), 1.3f);
        canvas.Draw(Polygon(m + d + 5, 0, m + d + 9, 0, m - d + 2, 720, m - d - 9, 720), Fill(Colour("lamp")));
        canvas.Draw(Polygon(m + d + 6, 0, m + d + 8, 0, m - d - 2, 720, m - d - 5, 720), Fill(Colour("white")));
    }

    /// <summary>The tide is at home on the left, the raven on the right; on the other side they are mirrored.</summary>
    private static void Half(SKCanvas canvas, bool isRaven, bool isRight)
    {
        canvas.Save();
        if (isRaven != isRight) canvas.Scale(-1, 1, 640, 0);
        if (isRaven)
        {
            canvas.Draw(Polygon(0, 0, 1280, 0, 1280, 720, 0, 720), Down(0, 720, Colour("#2a1446"), Colour("#4c1a46"), Colour("#1c1236")));
            for (int i = 0; i < 20; i++)
                Feather(canvas, 1330 - i % 5 * 120, -30 + i * 42, 340 + 70 * Scatter(i), 152 - i * 2.5f, 44, i % 4 == 1 ? Colour("#6a1f42")
                    : Colour("#2c1c4e"), i % 4 == 1 ? Colour("#8a2a4c") : Colour("#402a6a"), i);
        }
        else
        {
            canvas.Draw(Polygon(0, 0, 1280, 0, 1280, 720, 0, 720), Down(0, 720, Colour("#0f2f4c"), Colour("#124a62"), Colour("#0d2c48")));
            Waves(canvas, 0, 150, 760, 700, [Colour("#15566c"), Colour("#124a62"), Colour("#0f3f58"), Colour("#0d344e"), Colour("#0b2a42")],
                Colour("tide/45"), 5);
        }
        canvas.Restore();
    }
}
