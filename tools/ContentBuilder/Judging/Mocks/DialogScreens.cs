/*
 * Draws the pause menu, two settings pages and three small dialogs as mock screens. Each of them
 * gets its Mock from Over, which has already painted and shaded the background, then adds the
 * dialog frame, its contents and the key hints. The values, such as volumes, focus and the key
 * being changed, are fixed samples chosen to show different states. Coordinates are absolute, so
 * moving a frame means moving its contents too.
 */
using static Yearlight.ContentBuilder.Screens.Pen;
using static Yearlight.ContentBuilder.Screens.Theme;

namespace Yearlight.ContentBuilder.Judging.Mocks;

/// <summary>Pause, settings and small dialogs.</summary>
public static class DialogScreens
{
    /// <summary>
    /// Returns an open Mock that the caller must dispose, as the screens here do with using. The
    /// order matters: the shade falls on the background alone because the dialog is drawn
    /// afterwards.
    /// </summary>
    public static Mock Over(string name, string back = "stand", float shade = .66f)
    {
        var ui = new Mock(name);
        // The ground is a piece, while other backgrounds are pictures and are loaded through a
        // different call.
        if (back == "ground")
            ui.Piece("ground", 0, 0);
        else ui.Picture(back, 0, 0, 720);
        ui.Shade(shade);
        return ui;
    }

    public static void Pause()
    {
        using var ui = Over("16-pause", "fight", .6f);
        ui.Dialog(420, 96, 440, 530, "暂停");
        string[] b = ["继续战斗", "出招表", "设置", "返回选人", "返回主菜单"];
        // Each button starts 4 further left and 78 lower than the one above: 508, 504, 500 and so
        // on. The first has the focus and is 6 wider.
        for (int i = 0; i < b.Length; i++)
            ui.Button(508 - i * 4, 192 + i * 78, i == 0 ? 262 : 256, b[i], i == 0 ? "focus" : "idle", "l");
        ui.Keys(("W S", "选择"), ("J", "确定"));
    }

    public static void Sound()
    {
        using var ui = Over("17-settings", "ground", .45f);
        ui.Dialog(150, 70, 980, 580, "设置");
        string[] tabs = ["对战", "声音", "画面", "操作"];
        // Tab 1 is the open one. Tabs are 134 wide but 130 apart, so neighbours overlap by 4, and
        // the caption sits at the middle, 382 + 67 = 449.
        for (int i = 0; i < 4; i++)
        {
            ui.Piece(i == 1 ? "tab-on" : "tab-idle", 382 + i * 130, 152, 134, 44);
            ui.Text(tabs[i], 449 + i * 130, 174, "label", i == 1 ? "ink" : "bone", .5f);
        }
        ui.Piece("key", 340, 160, 30, 28);
        ui.Text("U", 355, 172, "tag", "ink", .5f);
        ui.Piece("key", 914, 160, 30, 28);
        ui.Text("I", 929, 172, "tag", "ink", .5f);
        (string Name, float V)[] rows = [("总音量", 1), ("音乐", .6f), ("音效", .8f), ("语音", 0)];
        for (int i = 0; i < 4; i++)
        {
            float x = 214 - i * 4, y = 222 + i * 64;
            bool on = i == 1;
            ui.Piece(on ? "row-focus" : "row-idle", x, y, 860, 52);
            ui.Text(rows[i].Name, x + 44, y + 26, "button", on ? "flame" : "bone");
            ui.Piece("slider", x + 330, y + 15, 300, 22);
            // Volume .6 fills 180 of 300. Small values are widened to 26, so .05 would give 26
            // instead of 15, and zero draws no fill.
            if (rows[i].V > 0) ui.Piece("slider-fill", x + 330, y + 15, Math.Max(26, 300 * rows[i].V), 22);
            // The knob starts 8 left of the track and travels 290: x + 322 at zero, x + 496 at .6
            // and x + 612 at full volume.
            ui.Piece("slider-knob", x + 322 + 290 * rows[i].V, y + 11);
            ui.Text($"{rows[i].V * 100:0}", x + 668, y + 26, "label", "white", .5f);
            // The switch has no value of its own here; it follows the volume, and zero counts as
            // muted.
            ui.Piece(rows[i].V > 0 ? "switch-on" : "switch-off", x + 730, y + 10);
            ui.Text(rows[i].V > 0 ? "开" : "静音", x + 806, y + 26, "tag", "mist");
        }
        ui.Text("其他标签里的编辑方式", 250, 496, "fine", "mist");
        // The two short rows from here on show a set of choices and a pair of arrows, ways of
        // editing that the volume rows above do not need.
        ui.Piece("row-idle", 198, 512, 410, 52);
        ui.Text("回合时间", 236, 538, "button");
        string[] t = ["30", "60", "99", "无限"];
        for (int i = 0; i < 4; i++)
        {
            // A choice is 66 wide at a pitch of 62, so the neighbours overlap by 4 as the tabs do.
            // Entry 1, 60 seconds, is the chosen one.
            ui.Piece(i == 1 ? "choice-on" : "choice", 334 + i * 62, 521, 66, 34);
            ui.Text(t[i], 367 + i * 62, 538, "label", i == 1 ? "ink" : "bone", .5f);
        }
        ui.Piece("row-idle", 634, 512, 440, 52);
        ui.Text("分辨率", 672, 538, "button");
        ui.Piece("arrow-left", 808, 520, 26, 36);
        ui.Text("1280x720", 906, 538, "label", "white", .5f);
        ui.Piece("arrow-right", 978, 520, 26, 36);
        ui.Button(520, 584, 240, "保存进度 (28)", "off", "s");
        ui.Keys(("W S", "选择"), ("A D", "调整"), ("U I", "换页"), ("K", "关闭"));
    }

    public static void Keys()
    {
        using var ui = Over("18-keys", "ground", .45f);
        ui.Dialog(110, 60, 1060, 596, "键盘设置 · 1P");
        (string, string)[] rows = [("上", "W"), ("下", "S"), ("左", "A"), ("右", "D"), ("确定 / 攻击", "J"), ("取消 / 跳", "K"), ("迅踏", "L"),
            ("前一页 / 技能", "U"), ("后一页 / 大招", "I"), ("招唤 / 焰魄爆发 / 移形术", "O"), ("岳启 / 变身", "P")];
        for (int i = 0; i < rows.Length; i++)
        {
            // Six rows go to the left column and the rest to the right: row 5 lies at y 458, row 6
            // starts again at 148. There is room for 12, as a thirteenth would fall on row 6.
            float x = i < 6 ? 160 : 654, y = 148 + i % 6 * 62;
            bool on = i == 6;
            ui.Piece(on ? "row-focus" : "row-idle", x, y, 464, 50);
            ui.Text(rows[i].Item1, x + 40, y + 25, "button", on ? "flame" : "bone");
            // The row that waits for a new key shows the request in place of its key cap, so the
            // "L" of row 6 is not drawn. The final 1 aligns the text to its right end, near the
            // cap's edge.
            if (on)
                ui.Text("请按下新按键…", x + 424, y + 25, "label", "lamp", 1);
            else
            {
                ui.Piece("key", x + 374, y + 8, 48, 34);
                ui.Text(rows[i].Item2, x + 398, y + 22, "label", "ink", .5f);
            }
        }
        ui.Button(240, 558, 230, "设置全部", "idle", "m");
        ui.Button(518, 558, 230, "恢复默认", "idle", "m");
        ui.Button(796, 558, 230, "关闭", "idle", "m");
        ui.Keys(("W S", "选择"), ("J", "改键"), ("K", "关闭"));
    }

    public static void Alert()
    {
        using var ui = Over("19-alert", "ground", .5f);
        ui.Dialog(400, 200, 480, 300, "恭喜获得！");
        (string, string)[] r = [("ghost", "x500"), ("ticket", "x1")];
        // Wells are 132 wide and 146 apart, which leaves 14 between them. Icon and amount shift by
        // the same step.
        for (int i = 0; i < 2; i++)
        {
            ui.Piece("well", 500 + i * 146, 292, 132, 88);
            ui.Piece("icon-" + r[i].Item1, 512 + i * 146, 310, 50, 50);
            ui.Text(r[i].Item2, 568 + i * 146, 336, "menu", "white");
        }
        ui.Button(540, 416, 176, "知道了", "focus", "m", null, .5f);
        ui.Keys(("J", "确定"));
    }

    public static void Confirm()
    {
        using var ui = Over("20-confirm", "ground", .5f);
        ui.Dialog(360, 190, 560, 310, "请确认");
        ui.Text("退出并返回主菜单？", 640, 300, "body", "white", .5f);
        ui.Text("进度已经保存", 640, 336, "note", "mist", .5f);
        // The focus lies on the refusal, so the confirming key alone does not leave the game.
        ui.Button(420, 404, 170, "不", "focus", "m", null, .5f);
        ui.Button(694, 404, 170, "是", "idle", "m", null, .5f);
        ui.Keys(("A D", "选择"), ("J", "确定"), ("K", "不"));
    }

    public static void Prompt()
    {
        using var ui = Over("21-prompt", "ground", .5f);
        ui.Dialog(340, 170, 600, 350, "提示");
        ui.Text("请输入玩家昵称", 640, 264, "body", "bone", .5f);
        ui.Piece("well-focus", 430, 296, 420, 60);
        ui.Text("望潮的渡客", 456, 326, "button", "white");
        // The caret is placed by hand behind the sample name, which starts at 456. Another name
        // needs another x, and the count of 5 / 12 below has to follow it.
        using (var paint = Fill(Colour("lamp")))
            ui.Canvas.DrawRect(570, 311, 3, 30, paint);
        ui.Text("5 / 12", 830, 326, "tag", "mist", 1);
        // Ends at 586, just before the icon at 592, because of the right alignment; a longer text
        // grows to the left and leaves the icon free.
        ui.Text("需要 1 张", 586, 386, "note", "mist", 1);
        ui.Piece("icon-ticket", 592, 372, 28, 28);
        ui.Text("或看一段视频", 634, 386, "note", "mist");
        ui.Piece("icon-video", 736, 372, 28, 28);
        ui.Button(430, 426, 180, "取消", "idle", "m", null, .5f);
        ui.Button(676, 426, 170, "改名", "idle", "m", null, .5f);
        ui.Keys(("Enter", "确定"), ("Esc", "取消"));
    }
}
