using Yearlight.ContentBuilder.Screens;
using static Yearlight.ContentBuilder.Screens.Pen;
using static Yearlight.ContentBuilder.Screens.Theme;

namespace Yearlight.ContentBuilder.Judging.Mocks;

/// <summary>Title, main menu and its cards.</summary>
public static class TitleScreens
{
    private static readonly (string Label, string Tip)[] Entries = [("街机", "连战八人，把今年的灯带回家"), ("对战", "与身边的朋友或电脑比试"), ("挑战", "守住一波又一波的来敌"),
        ("联机", "局域网与房间对战"), ("训练", "练到闭着眼也能出招")];

    private static void MainList(Mock ui, int focus, bool away = false)
    {
        for (int i = 0; i < Entries.Length; i++)
            ui.Button(96 - i * 19 + (away ? 8 : 44), 236 + i * 76, away ? 230 : i == focus ? 350 : 300, Entries[i].Label, i == focus ? away
                ? "held" : "focus" : away ? "off" : "idle", "l");
    }

    public static void Logo()
    {
        using var ui = new Mock("01-logo");
        ui.Piece("ground", 0, 0, 1280, 720, .55f);
        ui.Piece("logo", 210, 110, 860, 484);
    }

    public static void Title()
    {
        using var ui = new Mock("02-title");
        ui.Picture("stage", 0, 0, 720, false, null, 1, Mock.Tint(.62f, .5f, .9f));
        ui.Canvas.Draw(Polygon(0, 0, 1280, 0, 1280, 720, 0, 720), Down(0, 720, Colour("night/70"), Colour("night/10"), Colour("night/80")));
        ui.Picture("body-sellum", -90, 150, 820);
        ui.Picture("body-raskel", 620, 190, 820, true);
        ui.Canvas.Draw(Polygon(0, 470, 1280, 470, 1280, 720, 0, 720),
            Down(470, 720, Colour("night").WithAlpha(0), Colour("night/70"), Colour("night")));
        ui.Piece("logo", 290, 60, 700, 394);
        ui.Text("一战定灯，一灯一年", 640, 500, "heading", "bone", .5f, "night", 8);
        ui.Piece("button-m-focus", 480, 570, 300, 52);
        ui.Text("按 J 键点灯", 628, 596, "menu", "ink", .5f);
        ui.Text("V1.3", 1240, 694, "tag", "mist", 1);
        ui.Text("哈尔姆海峡 · 双人决斗", 40, 694, "tag", "mist");
    }

    public static void MainMenu()
    {
        using var ui = new Mock("03-menu");
        ui.Piece("ground", 0, 0);
        ui.Ring(930, 340, 236);
        ui.Picture("body-raskel", 540, 60, 800);
        ui.Canvas.Draw(Polygon(0, 520, 1280, 520, 1280, 720, 0, 720), Down(520, 720, Colour("night").WithAlpha(0), Colour("night/90")));
        ui.Piece("logo-plain", 56, 22, 316, 186);
        MainList(ui, 0);
        ui.Text("街机", 1216, 500, "hero", "flame", 1, "night");
        ui.Text(Entries[0].Tip, 1216, 552, "body", "bone", 1, "night");
        (string Icon, string Label)[] small = [("sign", "签到"), ("gift", "兑换"), ("settings", "设置"), ("chat", "反馈")];
        for (int i = 0; i < small.Length; i++)
            ui.Button(712 + i * 136, 596, 128, small[i].Label, "idle", "s", small[i].Icon);
        ui.Piece("new", 826, 592);
        ui.Face("raskel", 1172, 20, "m");
        ui.Text("望潮的渡客", 1160, 36, "label", "bone", 1, "night");
        ui.Text("L32", 1160, 66, "menu", "lamp", 1, "night");
        ui.Piece("exp", 968, 62, 150, 10);
        ui.Piece("exp-fill", 968, 62, 96, 10);
        ui.Keys(("W S A D", "选择"), ("J", "确定"), ("O", "设置"));
    }

    public static void Submenu()
    {
        using var ui = new Mock("04-submenu");
        ui.Piece("ground", 0, 0);
        ui.Piece("logo-plain", 56, 22, 316, 186);
        MainList(ui, 0, true);
        ui.Text("街机", 486, 116, "hero", "flame", 0, "night");
        ui.Text("选择出战的方式", 490, 166, "body", "bone");
        (string Name, string Tip, string Who, string State)[] cards = [("单人闯关", "一人一灯，八场连战", "raskel", "idle"),
            ("小队闯关", "三人同行，先后上阵", "borum", "focus"), ("继续闯关", "第 5 场 · 218400 分", "raskel-storm", "idle")];
        for (int i = 0; i < 3; i++)
        {
            float x = 470 + i * 258, y = 210;
            bool on = cards[i].State == "focus";
            if (on) y -= 10;
            ui.Piece(on ? "card-focus" : "card", x, y, 238, 400);
            using (var clip = Polygon(x + 15, y + 3, x + 235, y + 3, x + 235, y + 306, x + 3, y + 306, x + 3, y + 25))
            {
                Glow(ui.Canvas, x + 119, y + 170, 130, Colour(on ? "ember/80" : "bolt/40"));
                if (i == 1)
                {
                    ui.Picture("small-sellum", x - 90, y + 48, 300, false, clip, .9f);
                    ui.Picture("small-raskel", x + 40, y + 48, 300, false, clip, .9f);
                }
                ui.Picture("body-" + cards[i].Who, x - (i == 1 ? 110 : 125), y + (i == 1 ? 10 : -10), 500, false, clip, 1, i == 2
                    ? Mock.Tint(.55f, .5f, .7f) : null);
            }
            ui.Canvas.Draw(Polygon(x + 3, y + 306, x + 235, y + 306, x + 235, y + 374, x + 222, y + 397, x + 3, y + 397),
                Fill(Colour(on ? "lamp" : "ink")));
            ui.Text(cards[i].Name, x + 119, y + 334, "heading", on ? "ink" : "bone", .5f);
            ui.Text(cards[i].Tip, x + 119, y + 370, "note", on ? "wine" : "mist", .5f);
        }
        ui.Keys(("A D", "选择"), ("J", "确定"), ("K", "返回"));
    }
}
