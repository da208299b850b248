using SkiaSharp;
using static Yearlight.ContentBuilder.Screens.Lettering;
using static Yearlight.ContentBuilder.Screens.Ornaments;
using static Yearlight.ContentBuilder.Screens.Pen;
using static Yearlight.ContentBuilder.Screens.Theme;

namespace Yearlight.ContentBuilder.Screens.Parts;

/// <summary>Everything that is shown during a fight.</summary>
public static class FightDisplay
{
    public static void AddTo(PieceSet set)
    {
        Bars(set);
        Marks(set);
        Clock(set);
        Assist(set);
        Enemies(set);
    }

    /// <summary>Life, energy and qi: a frame, and fillings that lie inside it.</summary>
    private static void Bars(PieceSet set)
    {
        Track(set, "hp-track", 32, "life: frame; the filling lies 5 inside", Colour("bronze"));
        Bar(set, "hp-fill", 22, "life: front", Colour("flame"), Colour("lamp"), Colour("ember"));
        Bar(set, "hp-low", 22, "life: front below 30 percent, alpha 1 and 0.8", Colour("#ff9a8a"), Colour("#e8324a"), Colour("wine"));
        Bar(set, "hp-back", 22, "life: what the last hits took", Colour("white"), Colour("#ffe0d6"), Colour("#e8a8a0"));
        Track(set, "energy-track", 14, "energy: frame; the filling lies 3 inside", Colour("mist/60"));
        Bar(set, "energy-fill", 8, "energy", Colour("spark"), Colour("bolt"));
        Bar(set, "energy-over", 8, "energy: overloaded", Colour("#ff9a8a"), Colour("blood"));
        Track(set, "qi-track", 18, "one of three qi segments; the filling lies 3 inside", Colour("mist/60"));
        Bar(set, "qi-fill", 12, "qi: front", Colour("foam"), Colour("tide"), Colour("#138a90"));
        Bar(set, "qi-back", 12, "qi: what was just spent", Colour("white"), Colour("#c8fff2"));
        set.Add("qi-full", 300, 30, "glow behind three full segments, blinks", canvas =>
        {
            using var path = Slab(8, 8, 284, 14);
            Soft(canvas, path, Colour("foam"), 8);
        }, [40, 0, 40, 0], [12, 12, 12, 12]);
    }

    /// <summary>Lamps for rounds, feathers for ghost steps, flames for full segments.</summary>
    private static void Marks(PieceSet set)
    {
        foreach (var on in new[] { false, true })
        {
            set.Add(on ? "qi-mark-on" : "qi-mark", 18, 22, on ? "full segment" : "segment not full", canvas =>
            {
                using var path = Blade([9, 21, 11, 7, 14, 13, 11, 7, 7, 9.5f, 1, 0], 0);
                canvas.Draw(path, Line(Colour("night"), 3));
                canvas.Draw(path, Fill(on ? Colour("tide") : Colour("#2b2a5a")));
                if (on) canvas.Draw(Blade([9, 19, 5, 8, 14, 6, 9.5f, 8, 0], 0), Fill(Colour("white")));
            });
            set.Add(on ? "win-on" : "win", 30, 40, on ? "round won: a lit lamp" : "round open", canvas => Lamp(canvas, 15, 3, .53f, on),
                null,
                [8, 4, 8, 4]);
            set.Add(on ? "step-on" : "step", 46, 24, on ? "ghost step ready: a feather" : "ghost step used", canvas =>
            {
                using var path = Polygon(2, 17, 10, 8, 22, 3, 45, 2, 39, 8, 43, 9, 33, 14, 35, 16, 20, 20, 9, 20);
                canvas.Draw(path, Line(Colour("night"), 5));
                canvas.Draw(path, Fill(on ? Colour("bolt") : Colour("#2b2a5a")));
                if (on) canvas.Draw(Polygon(4, 17, 10, 9, 22, 4, 44, 3, 20, 12), Fill(Colour("spark")));
                using var q = Blade([1, 21, 2.6f, 16, 14, 2.2f, 40, 4, 0], 0);
                canvas.Draw(q, Fill(on ? Colour("white") : Colour("#57558a")));
            }, null, [3, 3, 3, 3]);
        }
        set.Add("step-plus", 18, 18, "third ghost step", canvas =>
        {
            using var path = Polygon(7, 2, 11, 2, 11, 7, 16, 7, 16, 11, 11, 11, 11, 16, 7, 16, 7, 11, 2, 11, 2, 7, 7, 7);
            canvas.Draw(path, Line(Colour("night"), 3));
            canvas.Draw(path, Fill(Colour("spark")));
        });
    }

    /// <summary>The lamp that holds the clock, its digits, and those of the hits.</summary>
    private static void Clock(PieceSet set)
    {
        set.Add("timer", 112, 112, "lamp that holds the clock", canvas =>
        {
            Glow(canvas, 56, 58, 60, Colour("ember/70"));
            using (var hook = Blade([56, 12, 7, 64, 4, 7, 56, -5, 6, 47, 0, 0]))
            {
                canvas.Draw(hook, Line(Colour("night"), 3));
                canvas.Draw(hook, Fill(Colour("flame")));
            }
            using (var glass = Polygon(14, 28, 98, 28, 106, 78, 88, 98, 24, 98, 6, 78))
            {
                canvas.Draw(glass, Line(Colour("night"), 7));
                canvas.Draw(glass, Down(28, 98, Colour("#3a1f4c"), Colour("#2a1844"), Colour("#5a2a44")));
                canvas.Draw(glass, Line(Colour("lamp"), 2.4f));
            }
            using (var roof = Polygon(56, 8, 106, 26, 100, 34, 12, 34, 6, 26))
            {
                canvas.Draw(roof, Line(Colour("night"), 6));
                canvas.Draw(roof, Fill(Colour("bronze")));
            }
            canvas.Draw(Polygon(56, 8, 106, 26, 100, 34, 64, 34), Fill(Colour("rust")));
            canvas.Draw(Polygon(56, 11, 22, 23, 40, 23), Fill(Colour("flame")));
            using (var foot = Polygon(28, 96, 84, 96, 76, 107, 36, 107))
            {
                canvas.Draw(foot, Line(Colour("night"), 5));
                canvas.Draw(foot, Fill(Colour("bronze")));
            }
        }, null, [8, 6, 8, 4]);
        for (int i = 0; i < 10; i++)
        {
            int n = i;
            set.Add($"time-{n}", 30, 48, "clock digit", canvas => Text(canvas, $"{n}", 15, 24, Display, 54, Colour("flame"), .5f, 0,
                Colour("night"),
                7));
            set.Add($"hit-{n}", 56, 84, "hit digit", canvas => WordArt.Draw(canvas, $"{n}", 28, 44, 92, Lamplight, Display, 0, 10, false),
                null,
                [10, 8, 10, 8]);
        }
        set.Add("time-endless", 62, 40, "no time limit", canvas =>
        {
            using var paint = Line(Colour("night"), 13);
            using var j = Line(Colour("flame"), 6.5f);
            foreach (var q in new[] { paint, j })
            {
                canvas.DrawOval(18, 20, 12, 11, q);
                canvas.DrawOval(44, 20, 12, 11, q);
            }
        });
        set.Add("hit-word", 92, 46, "beside the hit digits", canvas => WordArt.Draw(canvas, "连击", 45, 23, 42,
            [Colour("white"), Colour("bone"), Colour("bone"), Colour("steel")], Display, 0, 8, false), null, [6, 6, 6, 6]);
    }

    private static void Assist(PieceSet set)
    {
        set.Add("assist", 56, 56, "assist frame", canvas =>
        {
            using var paint = Fill(Colour("night"));
            canvas.DrawCircle(28, 28, 28, paint);
            using var j = Line(Colour("bronze"), 3);
            canvas.DrawCircle(28, 28, 25.5f, j);
        });
        set.Add("assist-ready", 56, 56, "assist frame when the call is ready", canvas =>
        {
            using (var r = new SKPathBuilder())
            {
                r.AddCircle(28, 28, 24);
                using var hole = r.Detach();
                canvas.Save();
                canvas.ClipPath(hole, SKClipOperation.Difference, true);
                Glow(canvas, 28, 28, 39, Colour("foam"));
                Glow(canvas, 28, 28, 39, Colour("tide"));
                canvas.Restore();
            }
            using var j = Line(Colour("night"), 7);
            canvas.DrawCircle(28, 28, 25.5f, j);
            using var paint = Line(Colour("foam"), 4);
            canvas.DrawCircle(28, 28, 25.5f, paint);
        }, null, [10, 10, 10, 10]);
        set.Add("assist-cover", 48, 48, "over the assist's face, scaled in height from 1 to 0 while it charges", canvas =>
        {
            canvas.ClipPath(Polygon(0, 0, 48, 0, 48, 48, 0, 48));
            using var paint = Fill(Colour("night").WithAlpha(185));
            canvas.DrawCircle(24, 24, 23, paint);
        });
    }

    /// <summary>Bosses, common enemies, the score.</summary>
    private static void Enemies(PieceSet set)
    {
        Track(set, "boss-track", 30, "boss: frame; the fillings lie 4 inside", Colour("blood"));
        foreach (var (n, a, b, d) in new[] { ("1", "#ffb0a0", "blood", "wine"), ("2", "spark", "bolt", "dusk"),
            ("3", "foam", "tide", "deep"), ("4", "flame", "lamp", "ember") })
            Bar(set, $"boss-fill-{n}", 22, "boss: one layer of 500", Colour(a), Colour(b), Colour(d));
        Track(set, "enemy-track", 10, "over a common enemy", Colour("mist/60"));
        Bar(set, "enemy-fill", 6, "white: coloured by the game (green, yellow, red)", Colour("white"), Colour("#d8d8e0"));
        set.Add("score", 210, 62, "arcade: time and score", canvas =>
        {
            canvas.DrawSlab(9, 0, 192, 62, Fill(Colour("night").WithAlpha(165)));
            canvas.DrawSlab(16, 0, 5, 62, Fill(Colour("lamp")));
        }, [40, 0, 30, 0]);
    }

    private static void Bar(PieceSet set, string name, float height, string use, params SKColor[] c3) =>
        set.Add(name, 120, height, use, canvas =>
    {
        using var path = Slab(height * Lean / 2, 0, 120 - height * Lean, height);
        canvas.Draw(path, Down(0, height, c3));
        using var q = Slab(height * Lean / 2 + height * .10f, height * .12f, 120 - height * Lean, height * .2f);
        canvas.Save();
        canvas.ClipPath(path, SKClipOperation.Intersect, true);
        canvas.Draw(q, Fill(Colour("white/45")));
        canvas.Restore();
    }, [height * .4f + 2, 0, height * .4f + 2, 0]);

    private static void Track(PieceSet set, string name, float height, string use, SKColor line) =>
        set.Add(name, 120, height, use, canvas =>
    {
        float d = height * Lean / 2;
        canvas.DrawSlab(d + 1, 1, 118 - d * 2, height - 2, Line(Colour("night"), 4), Fill(Colour("#1c1338")), Line(line, 1.6f));
    }, [height * .4f + 4, 0, height * .4f + 4, 0], [3, 3, 3, 3]);
}
