using static Yearlight.ContentBuilder.Screens.Ornaments;
using static Yearlight.ContentBuilder.Screens.Pen;
using static Yearlight.ContentBuilder.Screens.Theme;

namespace Yearlight.ContentBuilder.Screens.Parts;

/// <summary>Tabs, rows, choices, sliders, switches, bars, arrows and stars.</summary>
public static class Controls
{
    public static void AddTo(PieceSet set)
    {
        Rows(set);
        Amounts(set);
        Marks(set);
    }

    /// <summary>Tabs, rows and the choices in them.</summary>
    private static void Rows(PieceSet set)
    {
        set.Add("tab-idle", 150, 44, "tab",
            canvas => canvas.DrawSlab(7, 4, 136, 38, Fill(Colour("#232250")), Line(Colour("mist/40"), 1.2f)), [30, 0, 30, 0]);
        set.Add("tab-on", 150, 44, "open tab", canvas =>
        {
            canvas.DrawSlab(7, 1, 136, 42, Fill(Colour("bone")));
            canvas.DrawSlab(2, 37, 136, 7, Fill(Colour("blood")));
        }, [30, 0, 30, 0]);
        set.Add("row-idle", 300, 48, "settings and list row",
            canvas => canvas.DrawSlab(7, 0, 286, 48, Fill(Colour("#21204c").WithAlpha(220))), [30, 0, 30, 0]);
        set.Add("row-focus", 300, 48, "row with the focus; its editor stays readable", canvas =>
        {
            using var path = Slab(7, 0, 286, 48);
            Soft(canvas, path, Colour("ember/80"), 8);
            canvas.Draw(path, Across(0, 300, Colour("#7a4a3e"), Colour("#4a2c54")));
            canvas.Draw(path, Line(Colour("lamp"), 3));
            canvas.DrawSlab(7, 0, 14, 48, Fill(Colour("lamp")));
        }, [40, 0, 30, 0], [14, 14, 14, 14]);
        set.Add("choice", 92, 34, "choice in a row",
            canvas => canvas.DrawSlab(5, 1, 82, 32, Fill(Colour("night/70")), Line(Colour("mist/50"), 1.1f)), [20, 0, 20, 0]);
        set.Add("choice-on", 92, 34, "chosen value", canvas => canvas.DrawSlab(5, 1, 82, 32, Fill(Colour("bone"))), [20, 0, 20, 0]);
        set.Add("choice-lit", 92, 34, "what Confirm does to the focused card or row", canvas =>
        {
            canvas.DrawSlab(5, 1, 82, 32, Down(0, 34, Colour("flame"), Colour("lamp")));
        }, [20, 0, 20, 0]);
    }

    /// <summary>Sliders, switches and bars that fill.</summary>
    private static void Amounts(PieceSet set)
    {
        set.Add("slider", 220, 22, "slider track",
            canvas => canvas.DrawSlab(4, 6, 212, 10, Fill(Colour("night")), Line(Colour("mist/60"), 1.2f)), [12, 0, 12, 0]);
        set.Add("slider-fill", 220, 22, "slider filling", canvas => canvas.DrawSlab(4, 7.5f, 212, 7, Fill(Colour("tide"))), [12, 0, 12, 0]);
        set.Add("slider-knob", 22, 30, "slider knob", canvas => canvas.DrawSlab(6, 2, 10, 26, Line(Colour("night"), 4), Fill(Colour("white"))));
        foreach (var on in new[] { false, true })
            set.Add(on ? "switch-on" : "switch-off", 68, 32, on ? "switch, on" : "switch, off", canvas =>
            {
                canvas.DrawSlab(6, 2, 56, 28, Fill(on ? Colour("deep") : Colour("night")), Line(on ? Colour("tide") : Colour("mist/60"), 1.6f));
                canvas.DrawSlab(on ? 36 : 8, 5, 24, 22, Fill(on ? Colour("foam") : Colour("mist")));
            });
        set.Add("progress", 240, 26, "progress track",
            canvas => canvas.DrawSlab(5, 1, 230, 24, Fill(Colour("night")), Line(Colour("bronze"), 1.8f)), [20, 0, 20, 0]);
        set.Add("progress-fill", 240, 26, "progress filling; torn at its moving end", canvas =>
            Streak(canvas, 4, 5, 232, 16, 8, 44, Lamplight, 5),
            [16, 0, 56, 0]);
        set.Add("exp", 160, 10, "experience track",
            canvas => canvas.DrawSlab(2, 0, 156, 10, Fill(Colour("night")), Line(Colour("mist/60"), 1)), [8, 0, 8, 0]);
        set.Add("exp-fill", 160, 10, "experience filling", canvas => canvas.DrawSlab(3, 2, 154, 6, Fill(Colour("tide"))), [8, 0, 8, 0]);
    }

    /// <summary>Arrows, stars of rank, dots of pages.</summary>
    private static void Marks(PieceSet set)
    {
        foreach (var (n, flip) in new[] { ("arrow-left", true), ("arrow-right", false) })
            set.Add(n, 40, 56, "turn a page, change a value", canvas =>
            {
                if (flip)
                {
                    canvas.Translate(40, 0);
                    canvas.Scale(-1, 1);
                }
                using var path = Polygon(8, 4, 20, 4, 36, 28, 20, 52, 8, 52, 22, 28);
                canvas.Draw(path, Line(Colour("night"), 6));
                canvas.Draw(path, Fill(Colour("lamp")));
                canvas.Draw(Polygon(8, 4, 20, 4, 36, 28, 22, 28), Fill(Colour("flame")));
            });
        set.Add("star", 24, 24, "rank", canvas => Star(canvas, 12, 12.5f, 11, true));
        set.Add("star-off", 24, 24, "rank not reached", canvas => Star(canvas, 12, 12.5f, 11, false));
        set.Add("dot", 14, 14, "page", canvas => canvas.DrawSlab(3, 2, 8, 10, Fill(Colour("mist/60"))));
        set.Add("dot-on", 14, 14, "open page", canvas => canvas.DrawSlab(1, 0, 12, 14, Fill(Colour("lamp"))));
    }
}
