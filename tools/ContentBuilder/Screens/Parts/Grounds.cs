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
        void Common(SKCanvas canvas, SKColor top, SKColor mid, SKColor low)
        {
            canvas.Draw(Polygon(0, 0, 1280, 0, 1280, 720, 0, 720), Down(0, 720, top, mid, low));
        }
        set.Add("ground", 1280, 720, "ground of menu screens: the tide below, the raven above, the lamp between", canvas =>
        {
            Common(canvas, Colour("#17133a"), Colour("#2b2058"), Colour("#1b2a52"));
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
        set.Add("ground-duel", 1280, 720, "ground of two sides: tide left, raven right, cut by light", canvas =>
        {
            Common(canvas, Colour("#0f2f4c"), Colour("#124a62"), Colour("#0d2c48"));
            Waves(canvas, 0, 150, 760, 700, [Colour("#15566c"), Colour("#124a62"), Colour("#0f3f58"), Colour("#0d344e"), Colour("#0b2a42")],
                Colour("tide/45"), 5);
            float m = 640, d = 360 * Lean;
            canvas.Save();
            canvas.ClipPath(Polygon(m + d, 0, 1280, 0, 1280, 720, m - d, 720), SKClipOperation.Intersect, true);
            canvas.Draw(Polygon(0, 0, 1280, 0, 1280, 720, 0, 720), Down(0, 720, Colour("#2a1446"), Colour("#4c1a46"), Colour("#1c1236")));
            for (int i = 0; i < 20; i++)
                Feather(canvas, 1330 - i % 5 * 120, -30 + i * 42, 340 + 70 * Scatter(i), 152 - i * 2.5f, 44, i % 4 == 1 ? Colour("#6a1f42")
                    : Colour("#2c1c4e"), i % 4 == 1 ? Colour("#8a2a4c") : Colour("#402a6a"), i);
            canvas.Restore();
            Glow(canvas, m, 360, 420, Colour("ember/60"), 1.3f);
            canvas.Draw(Polygon(m + d + 5, 0, m + d + 9, 0, m - d + 2, 720, m - d - 9, 720), Fill(Colour("lamp")));
            canvas.Draw(Polygon(m + d + 6, 0, m + d + 8, 0, m - d - 2, 720, m - d - 5, 720), Fill(Colour("white")));
        });
    }
}
