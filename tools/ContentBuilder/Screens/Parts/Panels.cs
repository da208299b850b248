using SkiaSharp;
using static Yearlight.ContentBuilder.Screens.Ornaments;
using static Yearlight.ContentBuilder.Screens.Pen;
using static Yearlight.ContentBuilder.Screens.Theme;

namespace Yearlight.ContentBuilder.Screens.Parts;

/// <summary>Panels, dialogs, fields and cards.</summary>
public static class Panels
{
    public static void AddTo(PieceSet set)
    {
        set.Add("panel", 120, 120, "ground of lists and columns", canvas =>
        {
            using var path = Cut(1, 1, 118, 118, 26);
            canvas.Draw(path, Fill(Colour("#17163A").WithAlpha(232)));
            canvas.Draw(path, Line(Colour("mist/30"), 1.2f));
            canvas.Draw(Polygon(0, 34, 0, 26, 14.5f, 0, 44, 0, 44, 2.6f, 16, 2.6f, 3, 27, 3, 34), Fill(Colour("bronze")));
            canvas.Draw(Polygon(120, 86, 120, 94, 105.5f, 120, 76, 120, 76, 117.4f, 104, 117.4f, 117, 93, 117, 86), Fill(Colour("bronze")));
        }, [46, 46, 46, 46]);
        set.Add("dialog", 160, 160, "dialog frame; the lamp hangs on its upper edge", canvas =>
        {
            using var path = Cut(2, 2, 156, 156, 40);
            Soft(canvas, path, Colour("#000000").WithAlpha(150), 12);
            canvas.Draw(path, Down(0, 160, Colour("#25245A"), Colour("#1b1a42"), Colour("#1b1a42")));
            canvas.Draw(path, Line(Colour("bronze"), 2.2f));
            using var q = Cut(9, 9, 142, 142, 36);
            canvas.Draw(q, Line(Colour("bronze/45"), 1.1f));
            canvas.Draw(Polygon(0, 52, 0, 38, 21, 0, 66, 0, 66, 5, 24, 5, 5, 40, 5, 52), Fill(Colour("lamp")));
            canvas.Draw(Polygon(160, 108, 160, 122, 139, 160, 94, 160, 94, 155, 136, 155, 155, 120, 155, 108), Fill(Colour("lamp")));
        }, [68, 68, 68, 68], [20, 20, 20, 20]);
        set.Add("dialog-lamp", 76, 84, "ornament on the dialog's upper edge, centre", canvas => Lamp(canvas, 38, 4, 1.05f, true));
        set.Add("well", 60, 60, "sunken field: text input, list ground", canvas =>
        {
            using var path = Cut(1, 1, 58, 58, 14);
            canvas.Draw(path, Fill(Colour("night").WithAlpha(225)));
            canvas.Draw(path, Line(Colour("mist/45"), 1.3f));
        }, [20, 20, 20, 20]);
        set.Add("well-focus", 60, 60, "sunken field with the focus", canvas =>
        {
            using var path = Cut(1, 1, 58, 58, 14);
            Soft(canvas, path, Colour("ember/80"), 8);
            canvas.Draw(path, Fill(Colour("#2a1f3c")));
            canvas.Draw(path, Line(Colour("lamp"), 3.2f));
        }, [20, 20, 20, 20], [14, 14, 14, 14]);
        set.Add("card", 120, 120, "selectable card at rest", canvas =>
        {
            using var path = Cut(1, 1, 118, 118, 24);
            canvas.Draw(path, Down(0, 120, Colour("#2a2960"), Colour("#1d1c45")));
            canvas.Draw(path, Line(Colour("mist/45"), 1.4f));
        }, [40, 40, 40, 40]);
        set.Add("card-focus", 120, 120, "card with the focus", canvas =>
        {
            using var path = Cut(0, 0, 120, 120, 24);
            Soft(canvas, path, Colour("ember/95"), 12);
            canvas.Draw(path, Down(0, 120, Colour("#5b3350"), Colour("#3c2450")));
            canvas.Draw(path, Line(Colour("wine"), 9));
            canvas.Draw(path, Line(Colour("lamp"), 5));
            canvas.Draw(path, Line(Colour("flame"), 1.8f));
        }, [40, 40, 40, 40], [20, 20, 20, 20]);
        set.Add("card-done", 120, 120, "card that is used up or claimed", canvas =>
        {
            using var path = Cut(1, 1, 118, 118, 24);
            canvas.Draw(path, Fill(Colour("night").WithAlpha(200)));
            canvas.Draw(path, Line(Colour("tide/70"), 1.6f));
        }, [40, 40, 40, 40]);
    }

    /// <summary>A rectangle with two opposite corners cut, as a page is torn from a logbook.</summary>
    private static SKPath Cut(float x, float y, float width, float height, float a) =>
        Polygon(x + a * .55f, y, x + width, y, x + width, y + height - a, x + width - a * .55f, y + height, x, y + height, x, y + a);
}
