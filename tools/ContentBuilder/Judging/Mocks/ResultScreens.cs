using Yearlight.ContentBuilder.Screens;
using static Yearlight.ContentBuilder.Screens.Pen;
using static Yearlight.ContentBuilder.Screens.Theme;

namespace Yearlight.ContentBuilder.Judging.Mocks;

/// <summary>What comes after a fight.</summary>
public static class ResultScreens
{
    public static void Result()
    {
        using var ui = new Mock("15-arcade-result");
        ui.Picture("down", 0, 0, 720, false, null, 1, Mock.Tint(.5f, .42f, .7f));
        ui.Shade(.35f);
        ui.Ring(250, 330, 220);
        ui.Picture("body-sellum", -180, 50, 800);
        ui.Canvas.Draw(Polygon(0, 470, 600, 470, 540, 720, 0, 720), Down(470, 690, Colour("night").WithAlpha(0), Colour("night/95")));
        ui.Piece("word-win", 24, 60, 400, 183);
        ui.Piece("tip", 40, 596, 470, 56);
        ui.Text("「潮水会记住你的名字。」", 274, 624, "body", "white", .5f);
        ui.Piece("panel", 560, 40, 680, 420);
        ui.Text("第 5 场", 600, 78, "heading", "lamp");
        ui.Text("总分", 1064, 78, "label", "mist", 1);
        ui.Text("218400", 1204, 78, "title", "white", 1);
        (string, string, string)[] rows = [("胜利", "一场", "20000"), ("剩余生命", "78%", "7800"), ("剩余时间", "31 秒", "3100"),
            ("最大连击", "12 连", "2400"), ("完胜", "—", "0")];
        for (int i = 0; i < rows.Length; i++)
        {
            float y = 112 + i * 54;
            ui.Piece("row-idle", 584 - i * 4, y, 636, 46);
            ui.Text(rows[i].Item1, 616 - i * 4, y + 23, "label");
            ui.Text(rows[i].Item2, 930 - i * 4, y + 23, "note", "mist", .5f);
            ui.Text(rows[i].Item3, 1184 - i * 4, y + 23, "menu", i == 4 ? "mist" : "flame", 1);
        }
        ui.Text("L32", 596, 420, "menu", "lamp");
        ui.Piece("exp", 652, 414, 400, 12);
        ui.Piece("exp-fill", 652, 414, 268, 12);
        ui.Text("27180 / 40262", 1204, 420, "tag", "bone", 1);
        (string Icon, string Name, string Base, string More)[] r = [("ghost", "战魂", "500", "1500"), ("exp", "经验", "1000", "3000")];
        for (int i = 0; i < 2; i++)
        {
            float x = 560 + i * 232;
            ui.Piece("card", x, 476, 216, 168);
            ui.Piece("icon-" + r[i].Icon, x + 20, 490, 48, 48);
            ui.Text(r[i].Name, x + 78, 504, "label", "mist");
            ui.Text("+" + r[i].Base, x + 76, 530, "heading", "white");
            ui.Button(x + 10, 584, 194, "再得 " + r[i].More, "idle", "s", "video");
            ui.Text("看视频 ×3", x + 26, 566, "tag", "lamp");
        }
        ui.Button(1020, 560, 176, "下一场", "focus", "l");
        ui.Keys(("A D", "选择"), ("J", "确定"), ("Esc", "回菜单"));
    }
}
