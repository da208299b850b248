/*
 * Draws two mock screens: a board that shows controls side by side in their states, and a
 * transition with its covers partly over a scene. Both work with fixed coordinates on a ground of
 * 1280x720 and paint in order, so later pieces lie on top. The using declaration ends the Mock
 * after the last piece, and nothing else finishes it.
 */
namespace Yearlight.ContentBuilder.Judging.Mocks;

/// <summary>Every control in every state, and the transition half closed.</summary>
public static class ControlScreens
{
    public static void States()
    {
        using var ui = new Mock("29-controls");
        ui.Piece("ground", 0, 0, 1280, 720, .4f);
        string[] st = ["idle", "focus", "press", "held", "off", "focus2"];
        string[] nm = ["静止", "焦点", "按下", "已选", "不可用", "2P 焦点"];
        // One line per state, 84 apart. The arrays st and nm run in step: the first picks the
        // look, the second is the caption, so a new state needs an entry in both and a higher
        // bound.
        for (int i = 0; i < 6; i++)
        {
            ui.Text(nm[i], 44, 62 + i * 84, "label", "lamp");
            ui.Button(150, 30 + i * 84, 200, "开战", st[i], "l");
            ui.Button(444, 36 + i * 84, 180, "确定", st[i], "m");
            ui.Button(720, 42 + i * 84, 150, "再来", st[i], "s");
        }
        string[] fs = ["idle", "focus", "focus2", "picked", "locked"];
        // Three faces to a line: the fourth wraps to x 960, y 126. The flag is true for the last
        // one, which goes with its "locked" state.
        for (int i = 0; i < 5; i++)
            ui.Face("raskel", 960 + i % 3 * 100, 30 + i / 3 * 96, "m", fs[i], i == 4);
        ui.Piece("row-idle", 956, 236, 280, 44);
        ui.Piece("row-focus", 956, 292, 280, 44);
        ui.Piece("tab-idle", 956, 350, 130, 44);
        ui.Piece("tab-on", 1090, 350, 130, 44);
        ui.Piece("switch-off", 966, 408);
        ui.Piece("switch-on", 1050, 408);
        ui.Piece("choice", 1130, 406, 50, 34);
        ui.Piece("choice-on", 1184, 406, 50, 34);
        ui.Piece("well", 960, 456, 130, 46);
        ui.Piece("well-focus", 1104, 456, 130, 46);
        string[] icons = ["exp", "ghost", "fighter", "ticket", "assist", "energy", "stage", "lock", "video", "ready", "picking", "keyboard",
            "gamepad", "phone", "pc", "settings", "sign", "gift", "random", "signal", "chat", "clock"];
        // The 22 icons fill the line: the last starts at 1195 and ends at 1241. One more would end
        // at 1296, beyond the ground.
        for (int i = 0; i < icons.Length; i++) ui.Piece("icon-" + icons[i], 40 + i * 55, 558, 46, 46);
        string[] pad = ["pad-down", "pad-right", "pad-left", "pad-up", "pad-L1", "pad-R1", "pad-L2", "pad-R2"];
        for (int i = 0; i < 8; i++)
            ui.Piece(pad[i], 46 + i * 60, 634);
        ui.Piece("tip", 560, 626, 330, 48);
        ui.Text("保存成功", 725, 650, "label", "white", .5f);
        ui.Piece("progress", 930, 636, 300, 26);
        // Lies over the track at the same origin; 210 of 300 shows 70%.
        ui.Piece("progress-fill", 930, 636, 210, 26);
    }

    public static void Transition()
    {
        using var ui = new Mock("30-transition");
        ui.Picture("stand", 0, 0, 720);
        // The left cover starts 170 outside the picture, which leaves the scene visible between
        // the two covers if they do not meet.
        ui.Piece("cover-left", -170, 0);
        ui.Piece("cover-right", 690, 0);
    }
}
