/*
 * Paints the player's card, the seven daily lamps and the missions as dialogs over a ground, with
 * sample values written into the code. Each method gets its drawing surface from
 * DialogScreens.Over, draws the dialog frame first, then its rows or cards, and the key strip
 * last. The `using` disposes that surface when the method ends. Small state numbers choose the
 * pieces, colours and labels of a card or row, so one state has to be followed through all the
 * choices in its loop.
 */
using Yearlight.ContentBuilder.Screens;
using static Yearlight.ContentBuilder.Screens.Pen;
using static Yearlight.ContentBuilder.Screens.Theme;

namespace Yearlight.ContentBuilder.Judging.Mocks;

/// <summary>The player's card, daily lamps and missions.</summary>
public static class PlayerScreens
{
    public static void Player()
    {
        using var ui = DialogScreens.Over("22-player", "ground", .4f);
        ui.Dialog(110, 70, 1060, 586, "");
        ui.Text("渡客名片", 176, 112, "heading", "lamp");
        // Everything in this block shares one slab, from 142 to 582, and the order matters:
        // background, fighter, a fade that makes the texts below readable, and the outline last
        // over the cut edges. The fighter is 820 high, so the slab crops it.
        using (var clip = Slab(190, 142, 330, 440))
        {
            ui.Canvas.Draw(clip, Down(142, 582, Colour("#7a3a5a"), Colour("#241d4c")));
            ui.Picture("body-raskel", -60, -10, 820, false, clip);
            ui.Canvas.Draw(clip, Down(420, 582, Colour("night").WithAlpha(0), Colour("night/95")));
            ui.Canvas.Draw(clip, Line(Colour("bronze"), 2.4f));
        }
        ui.Text("最常用", 210, 452, "label", "lamp", 0, "night");
        ui.Text("拉斯克", 202, 488, "title", "white", 0, "night");
        ui.Text("出场 182   胜 121   负 61", 190, 530, "note", "bone");
        ui.Text("最大连击 47", 182, 556, "note", "bone");
        for (int i = 0; i < 3; i++) ui.Piece(i == 0 ? "dot-on" : "dot", 300 + i * 20, 596);
        ui.Text("望潮的渡客", 592, 166, "title", "white");
        ui.Text("L32", 820, 168, "heading", "lamp");
        ui.Piece("exp", 594, 202, 430, 12);
        // 290 of 430 is about .67, the same share as 27180 / 40262 beside it.
        ui.Piece("exp-fill", 594, 202, 290, 12);
        ui.Text("27180 / 40262", 1044, 208, "tag", "mist");
        (string Icon, string Name, string V)[] cells = [("ghost", "战魂", "28450"), ("fighter", "已解锁", "14人"), ("ticket", "试玩券", "12"),
            ("clock", "游戏时间", "38小时05分钟")];
        for (int i = 0; i < 4; i++)
        {
            // Fills two columns row by row; i / 2 is a whole-number division. Cell 3 gets x 852
            // and y 308.
            float x = 584 + i % 2 * 268, y = 232 + i / 2 * 76;
            ui.Piece("well", x, y, 256, 66);
            ui.Piece("icon-" + cells[i].Icon, x + 14, y + 14, 38, 38);
            ui.Text(cells[i].Name, x + 62, y + 20, "tag", "mist");
            ui.Text(cells[i].V, x + 62, y + 44, "button", "white");
        }
        string[,] t = { { "", "最高分", "最快通关" }, { "单人", "0482600", "08\"41'" }, { "小队", "0318450", "---" } };
        for (int r = 0; r < 3; r++)
        {
            // Row 0 holds the column heads and gets no band. Each further row moves 4 to the left,
            // band and texts alike, to follow the dialog's slant.
            if (r > 0) ui.Piece("row-idle", 584 - r * 4, 392 + r * 50, 520, 44);
            for (int c = 0; c < 3; c++)
                ui.Text(t[r, c], 622 - r * 4 + c * 180, 414 + r * 50, r == 0 ? "tag" : "button", r == 0 ? "mist" : c == 0 ? "lamp"
                    : "white");
        }
        ui.Button(596, 566, 176, "改名", "focus", "m", null, .5f);
        ui.Button(860, 566, 200, "退出登录", "idle", "m", null, .5f);
        ui.Keys(("J", "确定"), ("K", "关闭"));
    }

    public static void DailyLamps()
    {
        using var ui = DialogScreens.Over("23-signin", "ground", .45f);
        ui.Dialog(80, 74, 1120, 560, "七日点灯");
        ui.Text("每天点亮一盏，第七天整条海峡都会亮", 640, 164, "note", "bone", .5f);
        (string Icon, string Name)[] r = [("exp", "经验x3000"), ("ghost", "战魂x1000"), ("ticket", "试玩券x1"), ("assist", "辅助人物x1"),
            ("ghost", "战魂x2500"), ("stage", "地图x1"), ("fighter", "人物x1")];
        for (int i = 0; i < 7; i++)
        {
            // Days 1 and 2 are claimed, day 3 was missed and can be made up, day 4 is available,
            // and days 5 to 7 still wait.
            int state = i < 2 ? 2 : i == 2 ? 3 : i == 3 ? 1 : 0;   // wait, available, claimed, make-up
            // The last card is wider, and the available one is raised by 10. Parts placed from x,
            // y and w follow by themselves.
            float w = i == 6 ? 168 : 134, x = 120 + i * 145, y = i == 3 ? 196 : 206, h = 330;
            ui.Piece(state == 1 ? "card-focus" : state == 2 ? "card-done" : "card", x, y, w, h);
            if (i < 6)
            {
                using var paint = Line(Colour(i < 2 ? "lamp" : "mist/50"), 3);
                // Joins this lamp to the next, starting 30 past the centre. The height is fixed,
                // so the line stays level beside the raised card. The last day has no next lamp
                // and draws none.
                ui.Canvas.DrawLine(x + w / 2 + 30, 236, x + w / 2 + 116, 236, paint);
            }
            // Available and claimed days burn; the missed one stays dark like those to come.
            ui.Lamp(x + w / 2, y + 14, i == 6 ? 1.35f : 1.12f, state is 1 or 2);
            ui.Text($"第{i + 1}天", x + w / 2, y + 122, "button", state == 1 ? "flame" : state == 2 ? "mist" : "white", .5f);
            ui.Piece("icon-" + r[i].Icon, x + w / 2 - 30, y + 146, 60, 60, state == 2 ? .45f : 1);
            ui.Text(r[i].Name, x + w / 2, y + 228, "tag", state == 2 ? "mist" : "bone", .5f);
            if (state == 2) ui.Piece("icon-ready", x + w / 2 - 20, y + 262, 40, 40);
            if (state == 1)
            {
                ui.Piece("choice-lit", x + 14, y + 264, w - 28, 42);
                ui.Text("点灯", x + w / 2, y + 285, "button", "ink", .5f);
            }
            if (state == 3)
            {
                ui.Piece("choice", x + 12, y + 264, w - 24, 42);
                ui.Piece("icon-video", x + 24, y + 272, 26, 26);
                ui.Text("补签", x + 56, y + 285, "label", "white");
            }
            if (state == 0) ui.Text("未到", x + w / 2, y + 285, "tag", "mist", .5f);
        }
        ui.Keys(("A D", "选择"), ("J", "领取"), ("K", "关闭"));
    }

    public static void Missions()
    {
        using var ui = DialogScreens.Over("24-missions", "ground", .45f);
        ui.Dialog(110, 74, 1060, 566, "每日任务");
        (string, string, int, string)[] m = [("完成一次街机", "街机", 2, "ghost"), ("小队对战 3 场", "小队", 1, "exp"), ("联机对战 1 场", "联机", 0, "ticket"),
            ("通过任一挑战", "挑战", 0, "energy")];
        for (int i = 0; i < 4; i++)
        {
            float x = 176 - i * 4, y = 160 + i * 72;
            // 2 is finished and can be collected, 1 is partly done, 0 is not begun. The bar, the
            // count, and the button's piece and label all follow from it.
            int st = m[i].Item3;
            ui.Piece(i == 0 ? "row-focus" : "row-idle", x, y, 928, 62);
            ui.Text(m[i].Item1, x + 46, y + 31, "button", i == 0 ? "flame" : "bone");
            float part = st == 2 ? 1 : st == 1 ? .66f : 0;
            ui.Piece("exp", x + 330, y + 26, 220, 12);
            // With nothing done the fill is left out; at .66 it is about 145 wide, matching the "2
            // / 3" text.
            if (part > 0) ui.Piece("exp-fill", x + 330, y + 26, 220 * part, 12);
            ui.Text(st == 2 ? "1 / 1" : st == 1 ? "2 / 3" : "0 / 1", x + 600, y + 31, "label", "mist", .5f);
            ui.Piece("icon-" + m[i].Item4, x + 672, y + 12, 38, 38);
            ui.Text("+20", x + 720, y + 31, "label", "lamp");
            ui.Piece(st == 2 ? "choice-lit" : "choice", x + 786, y + 12, 108, 38);
            ui.Text(st == 2 ? "领取" : "前往", x + 840, y + 31, "label", st == 2 ? "ink" : "bone", .5f);
        }
        ui.Text("今日灯火", 196, 492, "label", "lamp");
        ui.Piece("progress", 196, 520, 860, 24);
        ui.Piece("progress-fill", 196, 520, 430, 24);
        // Lamps mark 20 to 100 in steps of 168. The fill ends at 626, past the second lamp at 532
        // and short of the third at 700, which is why two are lit. Change the fill and the limit
        // of 2 together.
        for (int i = 1; i <= 5; i++)
        {
            ui.Lamp(196 + 168 * i, 500, .82f, i <= 2);
            ui.Text($"{i * 20}", 196 + 168 * i, 576, "tag", i <= 2 ? "lamp" : "mist", .5f);
        }
        ui.Keys(("W S", "选择"), ("J", "领取"), ("K", "关闭"));
    }
}
