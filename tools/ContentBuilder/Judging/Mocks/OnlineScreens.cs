/*
 * Paints three fixed screens for playing online and for challenges, with sample values written
 * into the code. Each method opens a Mock under its own file name, draws the ground and top bar
 * first, then panels, pictures and texts over them, and ends with the key strip. The PNG is
 * written when the method's `using` disposes the Mock. Coordinates are pixels on the 1280 x 720
 * picture, and the loops lay out repeated parts by a fixed step. The room screen also depends on
 * switching Mirrored on and off in the right order.
 */
using Yearlight.ContentBuilder.Screens;
using static Yearlight.ContentBuilder.Screens.Pen;
using static Yearlight.ContentBuilder.Screens.Theme;

namespace Yearlight.ContentBuilder.Judging.Mocks;

/// <summary>Hall, room and challenges.</summary>
public static class OnlineScreens
{
    public static void Hall()
    {
        using var ui = new Mock("25-hall");
        ui.Piece("ground", 0, 0);
        ui.Top("联机大厅");
        ui.Piece("panel", 36, 92, 300, 560);
        ui.Text("局域网", 70, 128, "heading", "white");
        ui.Text("正在寻找附近的灯火…", 70, 162, "note", "mist");
        ui.Piece("well", 62, 190, 248, 48);
        ui.Piece("icon-chat", 72, 200, 26, 26);
        ui.Text("房间名", 106, 214, "label", "mist");
        string[] f = ["只看未满", "不要密码"];
        for (int i = 0; i < 2; i++)
        {
            ui.Text(f[i], 70, 272 + i * 50, "label");
            ui.Piece(i == 0 ? "switch-on" : "switch-off", 238, 256 + i * 50);
        }
        string[] g = ["全部", "小队", "单人"];
        // The step of 82 is 4 less than the width, so neighbouring choices overlap slightly.
        // Labels are centred at 62 + 43, the middle of each piece.
        for (int i = 0; i < 3; i++)
        {
            ui.Piece(i == 0 ? "choice-on" : "choice", 62 + i * 82, 362, 86, 36);
            ui.Text(g[i], 105 + i * 82, 380, "label", i == 0 ? "ink" : "bone", .5f);
        }
        ui.Piece("icon-energy", 66, 432, 36, 36);
        ui.Text("联机体力", 110, 440, "tag", "mist");
        ui.Text("9 / 16", 110, 462, "button", "white");
        ui.Piece("exp", 66, 482, 236, 12);
        // The fill is worked out by hand from the text above: 9 / 16 of 236 is about 133. Change
        // both together.
        ui.Piece("exp-fill", 66, 482, 133, 12);
        ui.Button(66, 574, 240, "创建房间", "idle", "m");
        (string Room, string Host, string Who, string State, string Mode, string N, string Ms, string Dev, bool Lock)[] rooms =
            [("来打三局！", "灯塔看守", "raskel-storm", "等待中", "小队", "1/2", "12", "keyboard", false),
                ("慢慢练", "阿汐", "tavo", "等待中", "单人", "1/2", "28", "gamepad", true),
                ("决胜夜", "铁铃铛", "borum", "战斗中", "单人", "2/2", "41", "gamepad", false)];
        // Cards are 140 high on a step of 160, which leaves gaps of 20 and ends the list at 560,
        // above the count.
        for (int i = 0; i < 3; i++)
        {
            var r = rooms[i];
            float x = 372, y = 100 + i * 160;
            // The first room shows the selected look and the last the full one. The two never meet
            // in one row, so it does not matter that some choices below test `on` first and others
            // `full`.
            bool on = i == 0, full = i == 2;
            ui.Piece(on ? "card-focus" : full ? "card-done" : "card", x, y, 868, 140);
            ui.Face(r.Who, x + 26, y + 22, "l", "idle", full);
            ui.Text(r.Room, x + 156, y + 40, "heading", full ? "mist" : on ? "flame" : "white");
            ui.Text(r.Host, x + 158, y + 76, "label", full ? "mist" : "bone");
            ui.Piece("icon-" + r.Dev, x + 156, y + 94, 30, 30);
            ui.Piece("icon-pc", x + 194, y + 94, 30, 30);
            ui.Text("V1.3", x + 236, y + 110, "tag", "mist");
            ui.Text("模式", x + 470, y + 40, "tag", "mist", .5f);
            ui.Text(r.Mode, x + 470, y + 76, "menu", "white", .5f);
            ui.Text("人数", x + 576, y + 40, "tag", "mist", .5f);
            ui.Text(r.N, x + 576, y + 76, "menu", full ? "mist" : "white", .5f);
            ui.Piece("icon-signal", x + 640, y + 26, 30, 30);
            ui.Text(r.Ms + " ms", x + 656, y + 76, "label", "foam", .5f);
            if (r.Lock) ui.Piece("icon-lock", x + 704, y + 54, 34, 34);
            ui.Piece(on ? "choice-lit" : "choice", x + 744, y + 52, 100, 40);
            // A full room shows its state in place of the join label, so the State of the other
            // rooms is not seen.
            ui.Text(full ? r.State : "加入", x + 794, y + 72, "label", on ? "ink" : full ? "mist" : "bone", .5f);
        }
        // The count is plain text and has to be kept in step with the rooms above.
        ui.Text("3 个房间", 1240, 596, "tag", "mist", 1);
        ui.Keys(("W S", "选择"), ("J", "加入"), ("O", "创建"), ("K", "返回"));
    }

    public static void Room()
    {
        using var ui = new Mock("26-room");
        ui.Piece("ground-duel", 0, 0);
        // The player's part of the bar is left out to make room for the two texts drawn next.
        ui.Top("来打三局！", true, false);
        ui.Text("密码  2580", 1240, 28, "label", "lamp", 1);
        ui.Text("2 / 2 人", 1100, 28, "label", "bone", 1);
        for (int s = 0; s < 2; s++)
        {
            // Both sides are laid out once, in left-side coordinates; the second pass mirrors
            // them. The panel at 36, 500 wide, then lands at 744, while texts stay readable.
            ui.Mirrored = s == 1;
            string[] t = s == 0 ? ["raskel", "sellum", "borum"] : ["raskel-storm", "morv", "ysra"];
            ui.Picture("body-" + t[0], -90, 66, 560);
            // Fades the lower part of the fighter into the dark so that the panel and faces stand
            // out. The slanted inner edge runs from 640 at the top to 580 at the bottom, and to
            // 700 when mirrored, leaving a wedge open in the middle.
            ui.Shape(Polygon(0, 250, 640, 250, 580, 720, 0, 720), Down(250, 400, Colour("night").WithAlpha(0), Colour("night/60")));
            ui.Text(s == 0 ? "望潮的渡客" : "灯塔看守", 330, 130, "heading", "white", 0, "night");
            ui.Text(s == 0 ? "L32" : "L41", 332, 166, "label", "lamp", 0, "night");
            ui.Piece("icon-" + (s == 0 ? "keyboard" : "gamepad"), 380, 150, 32, 32);
            ui.Piece("icon-pc", 418, 150, 32, 32);
            ui.Text(s == 0 ? "房主" : "18 ms", 460, 166, "tag", "foam", 0, "night");
            ui.Piece("panel", 36, 350, 500, 140);
            // A large face is about 107.5 wide, so the step of 112 leaves a narrow gap.
            for (int i = 0; i < 3; i++) ui.Face(t[i], 58 + i * 112, 370, "l");
            ui.Text("辅助", 418, 376, "tag", "lamp");
            ui.Face(s == 0 ? "nerin" : "kress", 412, 392, "m");
            if (s == 1)
            {
                ui.Piece("choice-on", 330, 190, 124, 40);
                ui.Piece("icon-ready", 344, 194, 32, 32);
                ui.Text("已准备", 378, 210, "label", "ink");
            }
            else
            {
                ui.Piece("choice", 330, 190, 126, 40);
                ui.Piece("icon-picking", 344, 194, 32, 32);
                ui.Text("选人中", 382, 210, "label", "bone");
            }
        }
        // Must be reset before the shared parts. Otherwise the button at 44, 160 wide, would land
        // at 1076 on the right.
        ui.Mirrored = false;
        ui.Versus(646, 260, 110);
        // The slab and the window take the same numbers, and the frame is drawn after the picture
        // so that it covers the clipped edge. The strong red and weak blue of the tint give the
        // one stage picture the warm look of the desert named below.
        using (var c = Slab(552, 362, 176, 100))
        {
            ui.Picture("stage", 528, 356, 124, false, c, 1, Mock.Tint(1.15f, .85f, .35f, .03f));
            ui.Window("thumb", "idle", 552, 362, 176, 100);
        }
        ui.Text("金沙荒漠", 640, 482, "tag", "white", .5f, "night");
        (string, string)[] set = [("生命", "200%"), ("时间", "60秒"), ("模式", "小队模式")];
        for (int i = 0; i < 3; i++)
        {
            // Names start 24 inside the row's left edge; values are right-aligned and grow
            // leftwards, so longer ones such as the mode come closer to the name.
            ui.Piece("row-idle", 40 + i * 174 - i, 508, 176, 48);
            ui.Text(set[i].Item1, 64 + i * 174, 532, "tag", "mist");
            ui.Text(set[i].Item2, 196 + i * 174, 532, "label", "white", 1);
        }
        ui.Button(44, 582, 160, "选择人物", "idle", "m", null, .5f);
        ui.Button(222, 582, 160, "随机舞台", "idle", "m", null, .5f);
        ui.Button(400, 582, 140, "改名", "idle", "m", null, .5f);
        ui.Button(592, 566, 190, "开战", "focus", "l", null, .5f);
        ui.Piece("well", 880, 508, 364, 152);
        ui.Text("灯塔看守：这次我先选！", 902, 536, "note", "spark");
        ui.Text("望潮的渡客：来吧", 902, 562, "note", "flame");
        ui.Text("系统：灯塔看守 已准备", 902, 588, "note", "mist");
        ui.Piece("well", 890, 608, 344, 42);
        ui.Text("说点什么…", 910, 629, "note", "mist");
        ui.Keys(("W S A D", "选择"), ("J", "确定"), ("Esc", "离开"));
    }

    public static void Challenge()
    {
        using var ui = new Mock("28-challenge-list");
        ui.Piece("ground", 0, 0);
        ui.Top("挑战");
        ui.Piece("card", 190, 98, 900, 540);
        // The outline lies 6 inside the card's sides and cuts off the upper left corner. It serves
        // twice: as the clip of the picture and as the area of the fade, which darkens the lower
        // part behind the title.
        using (var c = Polygon(208, 104, 1084, 104, 1084, 372, 196, 372, 196, 126))
        {
            ui.Picture("challenge", 190, 40, 520, false, c, 1, Mock.Tint(.95f, .6f, .75f));
            ui.Canvas.Draw(c, Down(250, 374, Colour("night").WithAlpha(0), Colour("night/90")));
        }
        using (var path = Slab(226, 124, 150, 40))
            ui.Canvas.Draw(path, Fill(Colour("blood")));
        ui.Text("挑战BOSS", 301, 144, "label", "white", .5f);
        ui.Text("铁钟落地", 232, 318, "hero", "white", 0, "night");
        ui.Text("莫尔弗扛着失声的大钟上岸了。在潮水退去之前，让它再响一次。", 234, 398, "note", "bone");
        ui.Face("raskel", 226, 428, "l");
        ui.Text("指定斗士", 348, 452, "tag", "mist");
        ui.Text("拉斯克", 344, 486, "heading", "white");
        ui.Text("首通奖励", 500, 436, "label", "lamp");
        (string, string)[] r = [("fighter", "x1"), ("ghost", "x3000"), ("exp", "x5000"), ("ticket", "x2")];
        // Wells of 130 on a step of 138 leave gaps of 8.
        for (int i = 0; i < 4; i++)
        {
            ui.Piece("well", 496 + i * 138, 456, 130, 66);
            ui.Piece("icon-" + r[i].Item1, 508 + i * 138, 470, 38, 38);
            ui.Text(r[i].Item2, 552 + i * 138, 489, "label", "white");
        }
        ui.Text("今日剩余", 236, 582, "label", "mist");
        ui.Text("X2", 324, 582, "heading", "lamp");
        // Two of the three lamps are lit to agree with the X2 beside them.
        for (int i = 0; i < 3; i++)
            ui.Lamp(396 + i * 34, 556, .66f, i < 2);
        ui.Button(680, 554, 290, "开始挑战", "focus", "l");
        // Each arrow stands 36 outside the card, which spans 190 to 1090.
        ui.Piece("arrow-left", 96, 320, 58, 80);
        ui.Piece("arrow-right", 1126, 320, 58, 80);
        for (int i = 0; i < 8; i++) ui.Piece(i == 3 ? "dot-on" : "dot", 562 + i * 20, 650);
        ui.Keys(("A D", "换关"), ("J", "开始"), ("K", "返回"));
    }
}
