/*
 * Draws the fight display in several situations, from a plain duel to a challenge against two
 * bosses. The screens paint a background first, then Bars for the sides, then timer, words or hit
 * counter on top. Bars and Hits are written in left-hand coordinates and switch ui.Mirrored on for
 * the right side. That flag is state on the Mock, so they set it back to false before returning,
 * and the screens that switch it themselves do so too.
 */
using SkiaSharp;
using Yearlight.ContentBuilder.Screens;
using static Yearlight.ContentBuilder.Screens.Pen;
using static Yearlight.ContentBuilder.Screens.Theme;

namespace Yearlight.ContentBuilder.Judging.Mocks;

/// <summary>The fight display and its big words.</summary>
public static class FightScreens
{
    /// <summary>
    /// Base values for the two sides. Screens vary them using with, which makes a changed copy and
    /// leaves these as they are.
    /// </summary>
    private static readonly Side Sellum = new("sellum", "塞卢姆", .78f, .78f, .62f, 2, .45f, 2, 1, "nerin", 1),
        Raskel = new("raskel", "拉斯克", .46f, .66f, .85f, 3, 0, 1, 0, "ysra", .45f);

    /// <summary>
    /// One side's bars; the right side is the mirrored left one. Everything lies above y 164, so the group leaves the screen by
    /// moving 200 up.
    /// </summary>
    public static void Bars(Mock ui, Side side, bool right)
    {
        ui.Mirrored = right;
        ui.Piece("hp-track", 112, 34, 480, 32);
        float full = 462, x0 = 581;   // the fixed end is at the lamp
        // The bar is anchored at its right end and shrinks towards it. Back is drawn first, so
        // health just lost shows as a strip beside the fill: at Hp .24 and Back .31 the fill
        // starts near 470 and the strip is about 32 wide.
        ui.Piece("hp-back", x0 - full * side.Back, 39, full * side.Back, 22);
        // The picture changes at .3 inclusive.
        ui.Piece(side.Hp <= .3f ? "hp-low" : "hp-fill", x0 - full * side.Hp, 39, full * side.Hp, 22);
        ui.Piece("energy-track", 112, 70, 268, 14);
        // Grows from its left end, unlike the health bar. Over swaps the picture and does not
        // alter the width.
        ui.Piece(side.Over ? "energy-over" : "energy-fill", 116, 73, 258 * side.Energy, 8);
        if (side.Qi == 3) ui.Piece("qi-full", 108, 83, 286, 30, .9f);
        for (int i = 0; i < 3; i++)
        {
            float x = 112 + i * 90;
            ui.Piece("qi-track", x, 89, 88, 18);
            // Segments below Qi are full, the one at Qi takes QiPart and later ones stay empty. Qi
            // 2 with QiPart .3 gives widths of 80, 80 and 24; at Qi 3 QiPart is not used.
            float part = i < side.Qi ? 1 : i == side.Qi ? side.QiPart : 0;
            // A started segment is at least 12 wide, so .1 draws 12 instead of 8.
            if (part > 0) ui.Piece("qi-fill", x + 4, 92, Math.Max(12, 80 * part), 12);
            ui.Piece(i < side.Qi ? "qi-mark-on" : "qi-mark", x + 70, 84);
        }
        for (int i = 0; i < 2; i++) ui.Piece(i < side.Steps ? "step-on" : "step", 398 + i * 42, 70);
        // There are two marks for steps; anything beyond two is shown by one plus, whatever the
        // number.
        if (side.Steps > 2) ui.Piece("step-plus", 484, 70);
        // Null means a duel with win marks. An empty team is not null, so it hides the marks and
        // adds no faces, which the challenge screen uses.
        if (side.Team == null)
            for (int i = 0; i < 2; i++) ui.Piece(i < side.Wins ? "win-on" : "win", 540 - i * 34, 68);
        ui.Face(side.Who, 12, 8, "l");
        // Assist: round face, covered while it charges.
        ui.Piece("assist", 20, 108, 52, 52);
        // Cuts the square face to a circle of radius 22, so that its corners do not cover the
        // round frame beneath.
        using (var builder = new SKPathBuilder())
        {
            builder.AddCircle(46, 134, 22);
            using var clip = builder.Detach();
            ui.Picture("face-" + side.Assist, 22, 109, 48, false, clip);
        }
        // The cover shrinks as the charge grows: .2 leaves 45 * .8 = 36 of its height, zero all
        // 45. At 1 the ready piece replaces it.
        if (side.Charge < 1)
            ui.Piece("assist-cover", 23.5f, 111.5f, 45, 45 * (1 - side.Charge));
        else ui.Piece("assist-ready", 20, 108, 52, 52);
        if (side.Team != null)
            for (int i = 0; i < side.Team.Length; i++)
            {
                // The first Lost members count as beaten: with Lost 1 the first face gets the flag
                // and then a shade on top.
                ui.Face(side.Team[i], 84 + i * 56, 112, "s", "idle", i < side.Lost);
                if (i < side.Lost) ui.Piece("face-s-shade", 84 + i * 56, 112, -1, -1, .6f);
            }
        ui.Text(side.Name, 132, 20, "label", "white", 0, "night");
        // What is drawn next, such as the timer, expects unmirrored coordinates.
        ui.Mirrored = false;
    }

    /// <summary>
    /// Centres the digits on 640 at 31 apiece: "47" puts them at 609 and 640. An empty time shows
    /// the endless sign instead. Each character needs a piece of its own, so pass digits.
    /// </summary>
    public static void Timer(Mock ui, string time)
    {
        ui.Piece("timer", 584, 8);
        if (time == "")
            ui.Piece("time-endless", 609, 52);
        else
            for (int i = 0; i < time.Length; i++)
                ui.Piece("time-" + time[i], 640 + (i - time.Length / 2f) * 31, 47);
    }

    public static void Hits(Mock ui, int n, bool right)
    {
        ui.Mirrored = right;
        string t = $"{n}";
        for (int i = 0; i < t.Length; i++)
        {
            float x = 44 + i * 50;
            // Mirroring turns positions round but the number must still be read from the left, so
            // the digits are placed in reverse. For 12 the 1 goes to 190 and the 2 to 140. The 96
            // leaves room for the word at 40.
            if (right) x = 44 + 96 + (t.Length - 1 - i) * 50;
            ui.Piece("hit-" + t[i], x, 196, 62, 93);
        }
        ui.Piece("hit-word", right ? 40 : 52 + t.Length * 50, 240);
        ui.Mirrored = false;
    }

    public static void Single()
    {
        using var ui = new Mock("10-fight-single");
        ui.Picture("fight", 0, 0, 720);
        Bars(ui, Sellum, false);
        Bars(ui, Raskel, true);
        Timer(ui, "47");
        Hits(ui, 12, false);
        // Puts the piece on the right with the same coordinates that the team screen uses on the
        // left.
        ui.Mirrored = true;
        ui.Piece("special-break", 40, 200);
        ui.Mirrored = false;
    }

    public static void Team()
    {
        using var ui = new Mock("11-fight-team");
        ui.Picture("stand", 0, 0, 720);
        // The two sides cover the rarer cases between them: low health, full qi, a third step and
        // a lost member on the left; partial qi, overflowing energy and a charging assist on the
        // right.
        Bars(ui, Sellum with { Hp = .24f, Back = .31f, Energy = .2f, Qi = 3, Steps = 3, Team = ["tavo", "borum"], Lost = 1 }, false);
        Bars(ui, Raskel with { Hp = .92f, Back = .92f, Qi = 0, QiPart = .7f, Energy = .55f, Over = true, Team = ["morv", "raskel-storm"],
            Charge = .2f }, true);
        Timer(ui, "");
        ui.Piece("score", 535, 126, 210, 56);
        ui.Text("用时 02\"05'", 640, 141, "tag", "bone", .5f);
        ui.Text("0218400", 640, 164, "button", "lamp", .5f, "night");
        ui.Piece("special-counter", 40, 200);
    }

    public static void Words()
    {
        using var ui = new Mock("12-words");
        ui.Piece("ground-duel", 0, 0, 1280, 720, .45f);
        (string N, float X, float Y, float W)[] at = [("round-1", 20, 14, 440), ("final", 430, 14, 440), ("fight", 860, -6, 400),
            ("ko", 30, 150, 560), ("perfect", 660, 168, 520), ("draw", 30, 440, 400), ("time", 440, 440, 420), ("win", 880, 436, 390),
            ("boss-ko", 20, 580, 460), ("lose", 500, 574, 360)];
        foreach (var a in at)
        {
            var p = PieceSet.All["word-" + a.N];
            // Only the width is chosen by hand; the height follows the piece's proportions, so an
            // 800x400 piece at width 440 becomes 220 high.
            ui.Piece("word-" + a.N, a.X, a.Y, a.W, a.W * p.Height / p.Width);
        }
        ui.Piece("special-break", 870, 620, 130, 64);
        ui.Piece("special-counter", 1000, 620, 130, 64);
        ui.Piece("special-just", 1130, 620, 130, 64);
    }

    public static void Fight()
    {
        using var ui = new Mock("13-word-fight");
        ui.Picture("stand", 0, 0, 720);
        // State at the start of a round: full bars, and assists entirely covered because their
        // charge is zero.
        Bars(ui, Sellum with { Hp = 1, Back = 1, Energy = 1, Wins = 0, Charge = 0 }, false);
        Bars(ui, Raskel with { Hp = 1, Back = 1, Energy = 1, Qi = 0, QiPart = 0, Steps = 2, Charge = 0 }, true);
        Timer(ui, "60");
        ui.Piece("word-fight", 360, 160, 560, 245);
    }

    public static void KnockOut()
    {
        using var ui = new Mock("14-word-ko");
        // The tint applies to this picture alone; bars and word come later and keep their own
        // colours.
        ui.Picture("down", 0, 0, 720, false, null, 1, Mock.Tint(.75f, .62f, .8f));
        Bars(ui, Sellum with { Wins = 2, Energy = .3f }, false);
        Bars(ui, Raskel with { Hp = 0, Back = 0 }, true);
        Timer(ui, "31");
        ui.Piece("word-ko", 340, 140, 600, 274);
    }

    public static void Challenge()
    {
        using var ui = new Mock("27-challenge-fight");
        ui.Picture("challenge", 0, 0, 720);
        Bars(ui, Raskel with { Hp = .64f, Back = .72f, Qi = 2, QiPart = .3f, Charge = 1, Team = [] }, false);
        ui.Piece("score", 616, 10, 180, 62);
        ui.Text("波次 2/5", 708, 28, "label", "white", .5f);
        ui.Piece("exp", 646, 50, 124, 10);
        ui.Piece("exp-fill", 646, 50, 80, 10);
        ui.Piece("icon-clock", 812, 22, 36, 36);
        ui.Text("01:15", 856, 41, "heading", "flame", 0, "night");
        // Two boss slots; the one that was hit last lies in front.
        ui.Mirrored = true;
        ui.Piece("boss-track", 112, 84, 430, 30);
        ui.Piece("boss-fill-2", 116, 88, 422, 22);
        // The right end stays fixed at 116 + 422 = 538. Fill 1 covers 55% of the width, so fill 2,
        // drawn in full beneath it, shows in the remaining part on the left.
        ui.Piece("boss-fill-1", 538 - 422 * .55f, 88, 422 * .55f, 22);
        ui.Face("morv", 12, 50, "l");
        ui.Text("莫尔弗", 134, 70, "button", "white", 0, "night");
        ui.Text("X6", 526, 99, "button", "white", 1, "night");
        ui.Piece("boss-track", 84, 162, 330, 24);
        ui.Piece("boss-fill-3", 88, 165, 322, 18);
        ui.Face("kress", 28, 150, "s");
        ui.Text("克蕾丝", 92, 150, "tag", "white", 0, "night");
        ui.Text("X2", 400, 174, "label", "white", 1, "night");
        ui.Mirrored = false;
        // Position, share of health and colour for each small enemy bar. The fill is inset by 3.5
        // and 2.5, and .8 of 77 gives a width of 61.6.
        foreach (var (x, y, f, col) in new[] { (148f, 416f, .8f, "#4fe07a"), (1040f, 426f, .4f, "#ffe24a") })
        {
            ui.Piece("enemy-track", x, y, 84, 11);
            using var path = Slab(x + 3.5f, y + 2.5f, 77 * f, 6);
            ui.Canvas.Draw(path, Fill(Colour(col)));
        }
        Hits(ui, 8, false);
    }
}
