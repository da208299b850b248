using Yearlight.App.Kit;
using Yearlight.App.Kit.Dialogs;

namespace Yearlight.Ui.Pause;

/// <summary>What every fighter can do, with the keys for it.</summary>
public sealed class MovelistDialog : DialogBase
{
    private const float Width = 1060, Height = 590, Line = 47, RowWidth = 470;

    private static readonly (string What, string Keys)[][] Columns =
    [
        [
            ("普通连击", "J J J J J"), ("招式", "W+J / S+J"), ("技能", "U / W+U / S+U"), ("大招", "I / W+I"), ("超级大招", "S+I"),
            ("投技", "A / D + J / U"), ("空中攻击", "K→J"), ("空中技能", "K→U"), ("空中大招", "K→I"),
        ],
        [
            ("移动", "A / D"), ("防御", "S"), ("跳跃", "K"), ("跳下平台", "S+K"), ("迅踏 / 连击初期落地翻身", "L"),
            ("移形术", "W+L / S+L"), ("召唤辅助", "O"), ("受击时焰魄爆发", "O"), ("变身（部分人物）", "P"),
        ],
    ];

    private readonly UiNode _rows;

    public MovelistDialog() : base(Width, Height, "出招表") => _rows = Add(new UiNode().At(0, 0, Width, Height));

    public override (MenuKey Key, string What)[] KeyHints => [(MenuKey.Confirm, "关闭")];

    /// <summary>Keys may have changed since the last time, and the player may have taken a pad.</summary>
    public override void BeforeShow()
    {
        _rows.DestroyChildren();
        for (int c = 0; c < Columns.Length; c++)
            for (int r = 0; r < Columns[c].Length; r++) AddRow(Columns[c][r], 56 + c * 484 - r * 3, 96 + r * Line);
        _rows.Add(new ButtonFace("关闭", "s", align: 0.5f) { Look = ButtonLook.Focus }.At(Width / 2 - 80, Height - 62, 160, 40).OnClick(Close));
    }

    protected override bool IsForBoth => true;

    public override void renderInput()
    {
        if (menuInput.Confirm() | IsCancelled(menuInput)) Close();
    }

    private void AddRow((string What, string Keys) move, float x, float y)
    {
        UiNode row = _rows.Add(new Image("row-idle").At(x, y, RowWidth, 42));
        Text what = row.Add(new Text(move.What, "label")).At(34, 21);
        KeyCombo keys = row.Add(new KeyCombo(move.Keys, KeyBar.ShowsPads)).Around(1, 0.5f);
        keys.At(RowWidth - 24 - keys.Size.X, 7).Scale = new(MathF.Min(1, (RowWidth - 80 - what.TextSize.X) / keys.Size.X));
    }
}
