using SkiaSharp;
using Yearlight.ContentBuilder.Screens;
using static Yearlight.ContentBuilder.Screens.Pen;
using static Yearlight.ContentBuilder.Screens.Theme;

namespace Yearlight.ContentBuilder.Judging.Mocks;

/// <summary>Fighters, stage, order and loading.</summary>
public static class SelectionScreens
{
    private static readonly (string Id, string Name, int Stars, bool Raven)[] Roster =
        [("raskel", "拉斯克", 4, true), ("sellum", "塞卢姆", 3, false), ("borum", "博鲁姆", 3, false), ("ysra", "伊丝拉", 4, true),
            ("tavo", "塔沃", 2, false), ("raskel-storm", "拉斯克·雷", 5, true), ("tikka", "蒂卡", 2, false), ("nerin", "奈琳", 3, false),
            ("morv", "莫尔弗", 5, true), ("kress", "克蕾丝", 4, false)];

    private static void Stars(Mock ui, float x, float y, int n, float s = 26)
    {
        for (int i = 0; i < 5; i++)
            ui.Piece(i < n ? "star" : "star-off", x + i * s, y, s - 2, s - 2);
    }

    private static SKColorFilter? Mood(int i) => i switch { 0 => null, 1 => Mock.Tint(.45f, .75f, 1.0f), 2 => Mock.Tint(.35f, .35f, .75f),
        3 => Mock.Tint(1.15f, .85f, .35f, .03f), 4 => Mock.Tint(.8f, .3f, .4f), _ => Mock.Tint(.4f, .8f, .6f) };

    public static void OnePlayer()
    {
        using var ui = new Mock("05-select-one");
        ui.Piece("ground", 0, 0);
        ui.Ring(300, 350, 220);
        ui.Picture("body-raskel", -110, 40, 780);
        ui.Canvas.Draw(Polygon(0, 440, 620, 440, 540, 720, 0, 720), Down(440, 690, Colour("night").WithAlpha(0), Colour("night/95")));
        ui.Top("选择斗士");
        ui.Text("渡鸦之民", 44, 518, "label", "#ff8a98", 0, "night");
        ui.Text("拉斯克", 40, 566, "hero", "white", 0, "night");
        Stars(ui, 220, 550, 4, 30);
        ui.Text("「风向变了，你听见了吗？」", 44, 622, "note", "bone");
        ui.Piece("panel", 590, 92, 656, 430);
        string[] tabs = ["全部", "海潮", "渡鸦"];
        for (int i = 0; i < 3; i++)
        {
            ui.Piece(i == 0 ? "tab-on" : "tab-idle", 612 + i * 118, 104, 122, 42);
            ui.Text(tabs[i], 673 + i * 118, 124, "label", i == 0 ? "ink" : "bone", .5f);
        }
        ui.Piece("key", 976, 110, 30, 28);
        ui.Text("U", 991, 122, "tag", "ink", .5f);
        ui.Piece("key", 1012, 110, 30, 28);
        ui.Text("I", 1027, 122, "tag", "ink", .5f);
        string[] sort = ["默认", "星级", "常用"];
        for (int i = 0; i < 3; i++)
        {
            ui.Piece(i == 0 ? "choice-on" : "choice", 1058 + i * 58, 110, 62, 28);
            ui.Text(sort[i], 1089 + i * 58, 124, "tag", i == 0 ? "ink" : "bone", .5f);
        }
        for (int i = 0; i < 18; i++)
        {
            float x = 626 + i % 6 * 100 - i / 6 * 8, y = 166 + i / 6 * 112;
            if (i < Roster.Length)
            {
                var r = Roster[i];
                ui.Face(r.Id, x, y, "m", i == 0 ? "focus" : i == 2 ? "picked" : i >= 8 ? "locked" : "idle", i >= 8);
                Stars(ui, x + 6, y + 80, r.Stars, 14);
            }
            else
            {
                ui.Piece("face-m-shade", x, y, -1, -1, .45f);
                ui.Piece("face-m-idle", x, y, -1, -1, .4f);
            }
        }
        ui.Piece("tag-1p", 608, 152);
        ui.Piece("panel", 590, 538, 656, 118);
        ui.Text("出战", 618, 570, "label", "lamp");
        ui.Text("3 人", 618, 600, "menu", "bone");
        ui.Face("borum", 700, 560, "m", "picked");
        for (int i = 1; i < 3; i++)
        {
            ui.Piece("face-m-shade", 700 + i * 92, 560, -1, -1, .7f);
            ui.Piece("face-m-idle", 700 + i * 92, 560);
            ui.Text("?", 742 + i * 92, 598, "heading", "mist", .5f);
        }
        ui.Text("星数", 1020, 570, "label", "lamp");
        ui.Text("3 / 10", 1020, 606, "title", "white");
        Stars(ui, 1126, 594, 3, 22);
        ui.Keys(("W S A D", "选择"), ("J", "确定"), ("U I", "换页"), ("Esc", "返回"));
    }

    public static void TwoPlayers()
    {
        using var ui = new Mock("06-select-two");
        ui.Piece("ground-duel", 0, 0);
        void Side(bool right)
        {
            ui.Mirrored = right;
            string who = right ? "raskel-storm" : "sellum";
            ui.Picture("body-" + who, -100, 60, 560);
            ui.Canvas.Draw(right ? Polygon(1280, 300, 720, 300, 640, 720, 1280, 720) : Polygon(0, 300, 640, 300, 580, 720, 0, 720),
                Down(300, 430, Colour("night").WithAlpha(0), Colour("night/70")));
            // Name, arrows of the forms, stars.
            ui.Text(right ? "拉斯克·雷" : "塞卢姆", 330, 196, "hero", "white", 0, "night");
            Stars(ui, 334, 236, right ? 5 : 3, 26);
            ui.Text(right ? "渡鸦之民" : "海潮之民", 334, 150, "label", right ? "#ff8a98" : "foam", 0, "night");
            ui.Piece("panel", 36, 388, 520, 274);
            for (int i = 0; i < 10; i++)
            {
                float x = 56 + i % 5 * 96, y = 402 + i / 5 * 92;
                ui.Face(Roster[i].Id, x, y, "m", right ? i == 5 ? "focus2" : i == 8 ? "picked" : "idle" : i == 1 ? "focus" : i == 2
                    || i == 4 ? "picked" : "idle");
            }
            ui.Text("已选", 62, 620, "label", "lamp");
            string[] picks = right ? ["morv", ""] : ["tavo", "borum"];
            for (int i = 0; i < 3; i++)
            {
                float x = 112 + i * 58;
                if (i < picks.Length && picks[i] != "")
                    ui.Face(picks[i], x, 596, "s", "picked");
                else
                {
                    ui.Piece("face-s-shade", x, 596, -1, -1, .7f);
                    ui.Piece("face-s-idle", x, 596);
                }
            }
            ui.Text("星数", 330, 620, "label", "lamp");
            ui.Text(right ? "5 / 10" : "8 / 10", 378, 620, "heading", right ? "white" : "lamp");
            ui.Piece(right ? "tag-2p" : "tag-1p", 500, 372);
        }
        Side(false);
        Side(true);
        ui.Mirrored = false;
        // The forms of the focused fighter open over the list.
        ui.Piece("dialog", 128, 396, 372, 158);
        ui.Text("选择形态", 314, 418, "label", "lamp", .5f);
        ui.Piece("arrow-left", 140, 452, 30, 42);
        ui.Piece("arrow-right", 458, 452, 30, 42);
        string[] form = ["sellum", "nerin", "tavo"];
        for (int i = 0; i < 3; i++) ui.Face(form[i], 180 + i * 92, 438, "m", i == 1 ? "focus" : "idle");
        ui.Text("奈琳之形", 314, 534, "tag", "bone", .5f);
        ui.Top("三人对战", true, false);
        ui.Versus(648, 300, 120);
        ui.Keys(("W S A D", "选择"), ("J", "确定"), ("K", "收起"), ("Esc", "返回"));
    }

    public static void Stage()
    {
        using var ui = new Mock("07-stage");
        ui.Piece("ground", 0, 0);
        ui.Top("选择舞台");
        string[] names = ["提灯码头", "渡鸦断崖", "夜汐长堤", "金沙荒漠", "赤羽祭坛", "青苔水道"];
        for (int k = 3; k >= 1; k--)
            foreach (int side in new[] { -1, 1 })
            {
                int i = ((3 + side * k) % 6 + 6) % 6;
                float w = 196, h = 110, x = 640 + side * (350 + k * 118) - w / 2, y = 280 + k * 12;
                using (var clip = Slab(x, y, w, h))
                {
                    ui.Picture("stage", x - 20, y - 6, 132, false, clip, 1, Mood(i));
                    ui.Canvas.Draw(clip, Fill(Colour("night").WithAlpha((byte)(50 + k * 40))));
                }
                ui.Window("thumb", "idle", x, y, w, h);
            }
        using (var clip = Slab(320, 122, 640, 360))
        {
            ui.Picture("stage", 262, 100, 420, false, clip, 1, Mood(3));
            ui.Window("stage", "focus", 320, 122, 640, 360);
        }
        ui.Piece("arrow-left", 236, 268, 52, 72);
        ui.Piece("arrow-right", 992, 268, 52, 72);
        ui.Piece("caption", 430, 452, 460, 64);
        ui.Text(names[3], 600, 483, "title", "white", .5f, "night");
        ui.Text("一年没有灯的地方，沙会唱歌。", 640, 540, "body", "bone", .5f);
        for (int i = 0; i < 6; i++) ui.Piece(i == 3 ? "dot-on" : "dot", 580 + i * 20, 566);
        for (int s = 0; s < 2; s++)
        {
            ui.Mirrored = s == 1;
            ui.Piece(s == 0 ? "tag-1p" : "tag-2p", 30, 556);
            string[] t = s == 0 ? ["sellum", "borum", "tavo"] : ["raskel-storm", "morv", "raskel"];
            for (int i = 0; i < 3; i++) ui.Face(t[i], 30 + i * 88, 584, "m", "idle");
        }
        ui.Mirrored = false;
        ui.Keys(("A D", "换舞台"), ("J", "开战"), ("Esc", "返回"));
    }

    public static void Order()
    {
        using var ui = new Mock("08-order-team");
        ui.Piece("ground-duel", 0, 0);
        ui.Top("排定出战顺序", true, false);
        string[][] team = [["sellum", "borum", "tavo"], ["raskel-storm", "morv", "raskel"]];
        string[][] name = [["塞卢姆", "博鲁姆", "塔沃"], ["拉斯克·雷", "莫尔弗", "拉斯克"]];
        for (int s = 0; s < 2; s++)
        {
            ui.Mirrored = s == 1;
            for (int i = 2; i >= 0; i--)
            {
                bool focus = s == 0 && i == 1, done = s == 0 && i == 0;
                float x = 412 - i * 174, y = 128 + i * 8;
                using (var slab = Slab(x - 14, y, 164, 410))
                {
                    ui.Shape(slab, Down(y, y + 410, Colour(focus ? "#7a3a4a" : s == 0 ? "#0f4058" : "#3c1a48").WithAlpha(215),
                        Colour("night/90")));
                    ui.Picture("small-" + team[s][i], x - 124, y + 2, 400, false, slab, 1, s == 1 ? Mock.Tint(.8f, .75f, .85f) : null);
                    ui.Shape(slab, Down(y + 300, y + 410, Colour("night").WithAlpha(0), Colour("night/90")));
                    ui.Window("slot", focus ? "focus" : done ? "done" : "idle", x - 14, y, 164, 410);
                }
                ui.Text(name[s][i], x + 18, y + 378, "heading", focus ? "flame" : "white", .5f, "night");
                if (done)
                {
                    ui.Piece("icon-ready", x + 104, y + 26, 38, 38);
                    ui.Piece("hit-1", x + 58, y + 12, 46, 69);
                }
                if (focus)
                {
                    ui.Piece("hit-2", x + 76, y + 20, 50, 75);
                    ui.Piece("dialog-lamp", x + 60, y - 66, 64, 70);
                }
            }
            ui.Face(s == 0 ? "nerin" : "ysra", 50, 586, "m", "idle");
            ui.Text("辅助", 152, 606, "tag", "lamp");
            ui.Text(s == 0 ? "索尔薇" : "达布", 148, 634, "menu", "white");
            ui.Text(s == 0 ? "选出第二个上阵的人" : "等待中", 480, 622, "body", s == 0 ? "flame" : "mist", 1);
        }
        ui.Mirrored = false;
        ui.Piece("tag-1p", 30, 92);
        ui.Piece("tag-cpu", 1204, 92);
        ui.Keys(("A D", "选择"), ("J", "确定"), ("Esc", "返回菜单"));
    }

    public static void Loading()
    {
        using var ui = new Mock("09-loading");
        ui.Piece("ground-duel", 0, 0);
        for (int s = 0; s < 2; s++)
        {
            ui.Mirrored = s == 1;
            using (var half = Polygon(0, 0, 640 + 108, 0, 640 - 108, 720, 0, 720))
                ui.Picture(s == 0 ? "body-sellum" : "body-raskel", -150, 16, 940, false, s == 0 ? half : null);
            ui.Canvas.Draw(s == 0 ? Polygon(0, 450, 620, 450, 540, 720, 0, 720) : Polygon(700, 450, 1280, 450, 1280, 720, 620, 720),
                Down(450, 700, Colour("night").WithAlpha(0), Colour("night/95")));
            ui.Text(s == 0 ? "海潮之民" : "渡鸦之民", 62, 486, "menu", s == 0 ? "foam" : "#ff8a98", 0, "night");
            ui.Text(s == 0 ? "塞卢姆" : "拉斯克", 56, 548, "hero", "white", 0, "night", 6, 84);
            ui.Face(s == 0 ? "nerin" : "ysra", 400, 520, "s");
            ui.Text("辅助", 466, 532, "tag", "lamp");
            ui.Text(s == 0 ? "索尔薇" : "达布", 462, 556, "label", "white");
        }
        ui.Mirrored = false;
        ui.Versus(640, 330, 230);
        ui.Piece("progress", 340, 640, 600, 26);
        ui.Piece("progress-fill", 340, 640, 402, 26);
        ui.Text("金沙荒漠", 640, 618, "label", "bone", .5f, "night");
        ui.Text("64%", 960, 653, "label", "lamp");
    }
}
