using SkiaSharp;
using static Yearlight.ContentBuilder.Screens.Ornaments;
using static Yearlight.ContentBuilder.Screens.Theme;

namespace Yearlight.ContentBuilder.Screens.Parts;

/// <summary>The words of a fight and the title.</summary>
public static class Words
{
    private static void Word(PieceSet set, string name, string text, float width, float height, float size, SKColor[] heat,
        SKColor[]? stroke,
        string use, float track = 0) => set.Add("word-" + name, width, height, use, canvas =>
    {
        if (stroke != null) Streak(canvas, 0, height * .26f, width, height * .50f, 60, width * .34f, stroke, 9, .55f);
        WordArt.Draw(canvas, text, width / 2, height / 2, size, heat, track: track);
    }, null, [60, 10, 60, 10]);

    public static void AddTo(PieceSet set)
    {
        SKColor[] dark = [Colour("#3a2a6e"), Colour("#2a2058"), Colour("blood"), Colour("wine")];
        SKColor[] sea = [Colour("#155a70"), Colour("#11485f"), Colour("tide"), Colour("deep")];
        string[] n = ["一", "二", "三", "四", "五"];
        for (int i = 0; i < 5; i++) Word(set, $"round-{i + 1}", $"第{n[i]}回合", 760, 220, 132, Lamplight, dark, "round");
        Word(set, "fight", "开战", 640, 280, 212, [Colour("white"), Colour("flame"), Colour("lamp"), Colour("blood")],
            [Colour("ember"), Colour("#d8442f"), Colour("blood"), Colour("wine")], "fight", 20);
        Word(set, "final", "决胜回合", 760, 220, 132, Lamplight, [Colour("#7a2444"), Colour("#5e1a3a"), Colour("lamp"), Colour("ember")],
            "final round");
        Word(set, "ko", "K.O.", 700, 320, 260, [Colour("white"), Colour("flame"), Colour("ember"), Colour("blood")],
            [Colour("#2a2058"), Colour("night"), Colour("blood"), Colour("wine")], "knock-out");
        Word(set, "draw", "平局", 600, 240, 170, [Colour("white"), Colour("bone"), Colour("steel"), Colour("slate")], dark, "draw", 16);
        Word(set, "time", "时间到", 640, 220, 140, [Colour("white"), Colour("foam"), Colour("tide"), Colour("deep")], sea, "time over");
        Word(set, "win", "胜者", 480, 220, 140, Lamplight, dark, "winner", 10);
        Word(set, "perfect", "完胜", 560, 260, 180, [Colour("white"), Colour("spark"), Colour("bolt"), Colour("dusk")],
            [Colour("lamp"), Colour("ember"), Colour("blood"), Colour("wine")], "perfect winner", 14);
        Word(set, "lose", "败北", 560, 220, 150, [Colour("bone"), Colour("steel"), Colour("mist"), Colour("dusk")], dark, "challenge lost",
            14);
        Word(set, "boss-ko", "首领击破", 800, 230, 136, Lamplight, [Colour("#7a2444"), Colour("#5e1a3a"), Colour("lamp"), Colour("ember")],
            "boss beaten");
        set.Add("word-vs", 300, 260, "between two sides", canvas => WordArt.Draw(canvas, "VS", 150, 130, 230, Lamplight, Display, 0, 22),
            null,
            [130, 0, 130, 0]);
        foreach (var (id, text, heat) in new[] { ("break", "破防", Blood), ("counter", "破招", Lamplight), ("just", "精防", Tide) })
            set.Add("special-" + id, 170, 84, "special word", canvas =>
            {
                Streak(canvas, 0, 20, 168, 48, 24, 60, [Colour("#2a2058"), Colour("night"), heat[2], heat[3]], 4, .7f);
                WordArt.Draw(canvas, text, 76, 42, 60, heat, edge: 9, cut: false);
            });
        set.Add("logo", 640, 360, "title", canvas => Logo.Draw(canvas, 320, 180, 1), null, [40, 60, 40, 20]);
        set.Add("logo-plain", 560, 330, "title without its ring", canvas => Logo.Draw(canvas, 262, 165, 1, false));
    }
}
