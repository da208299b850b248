using SkiaSharp;
using static Yearlight.ContentBuilder.Screens.Lettering;
using static Yearlight.ContentBuilder.Screens.Ornaments;
using static Yearlight.ContentBuilder.Screens.Pen;
using static Yearlight.ContentBuilder.Screens.Theme;

namespace Yearlight.ContentBuilder.Screens.Parts;

/// <summary>Rings, lamps, strips, captions and marks.</summary>
public static class Details
{
    public static void AddTo(PieceSet set)
    {
        set.Add("ring", 480, 480, "lamp ring behind a figure", canvas =>
        {
            Glow(canvas, 240, 240, 330, Colour("ember/60"));
            using var paint = Line(Colour("lamp/70"), 3);
            canvas.DrawCircle(240, 240, 222, paint);
            paint.StrokeWidth = 1;
            canvas.DrawCircle(240, 240, 232, paint);
            canvas.DrawCircle(240, 240, 213, paint);
        }, null, [100, 100, 100, 100]);
        set.Add("fade", 64, 240, "to night at the foot of a figure; stretch", canvas =>
            canvas.Draw(Polygon(0, 0, 64, 0, 64, 240, 0, 240), Down(0, 240, Colour("night").WithAlpha(0), Colour("night/92"))),
                [20, 0, 20, 0]);
        set.Add("lamp-on", 66, 105, "a lamp that burns: day signed, attempt left, goal reached", canvas => Lamp(canvas, 33, 4, 1.45f, true),
            null,
            [24, 8, 24, 8]);
        set.Add("lamp-off", 66, 105, "a lamp that waits", canvas => Lamp(canvas, 33, 4, 1.45f, false), null, [24, 8, 24, 8]);
        set.Add("keybar", 200, 44, "strip at the lower edge that names the keys", canvas =>
            canvas.Draw(Polygon(0, 0, 200, 0, 200, 44, 0, 44), Fill(Colour("night").WithAlpha(215))), [20, 0, 20, 0]);
        set.Add("topbar", 200, 64, "strip at the upper edge", canvas =>
        {
            canvas.Draw(Polygon(0, 0, 200, 0, 200, 64, 0, 64), Down(0, 64, Colour("night"), Colour("night").WithAlpha(190),
                Colour("night").WithAlpha(0)));
        }, [20, 0, 20, 0]);
        set.Add("caption", 320, 58, "ground of a screen's name", canvas =>
            Streak(canvas, 0, 0, 316, 54, 30, 130, [Colour("#343370"), Colour("#282758"), Colour("blood"), Colour("wine")], 11, .70f),
            [60, 0, 150, 0]);
        set.Add("tip", 300, 48, "success tip and info line", canvas =>
        {
            canvas.DrawSlab(8, 0, 284, 48, Across(0, 300, Colour("deep"), Colour("#10405c")), Line(Colour("tide"), 1.6f));
        }, [40, 0, 40, 0]);
        set.Add("tag-1p", 46, 26, "mark of player 1", canvas => Tag(canvas, "1P", Colour("lamp"), Colour("ink")));
        set.Add("tag-2p", 46, 26, "mark of player 2", canvas => Tag(canvas, "2P", Colour("bolt"), Colour("white")));
        set.Add("tag-cpu", 46, 26, "mark of the computer", canvas => Tag(canvas, "电脑", Colour("steel"), Colour("ink")));
        set.Add("new", 14, 14, "something waits here", canvas =>
        {
            Glow(canvas, 7, 7, 7, Colour("ember"));
            using var paint = Fill(Colour("blood"));
            canvas.DrawCircle(7, 7, 4.6f, paint);
            paint.Color = Colour("#ff8a80");
            canvas.DrawCircle(6, 5.8f, 1.7f, paint);
        });
    }

    private static void Tag(SKCanvas canvas, string t, SKColor ground, SKColor text)
    {
        canvas.DrawSlab(4, 1, 38, 24, Line(Colour("night"), 4), Fill(ground));
        Text(canvas, t, 23, 13, Display, 17, text, .5f);
    }
}
