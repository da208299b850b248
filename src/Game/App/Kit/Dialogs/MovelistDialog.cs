using Yearlight.Engine.Models;
using Yearlight.Input;
using Yearlight.Input.Bindings;

namespace Yearlight.App.Kit.Dialogs;

/// <summary>What every fighter can do, with the keys as the player has set them.</summary>
public sealed class MovelistDialog : DialogBase
{
    private const int Rows = 8;
    private const float RowStep = 54, RowHeight = 48, RowWidth = 464, Gap = 6;

    /// <summary>Letters are the places of the keys; "A|D" is either of the two.</summary>
    private static readonly (string Name, string Keys)[] Moves =
    [
        ("攻击（可连续）", "J"), ("挑击", "W J"), ("扫击", "S J"), ("投技（贴近时）", "A|D J"),
        ("技能一", "U"), ("技能二", "S U"), ("技能三", "W U"), ("防御", "S"),
        ("大招（1 格气）", "I"), ("升空大招（1 格气）", "W I"), ("终极大招（3 格气）", "S I"), ("跳", "K"),
        ("迅踏", "L"), ("移形术", "W|S L"), ("招唤伙伴 / 受击时爆发", "O"), ("变身", "P"),
    ];

    private readonly UiNode _list;

    public MovelistDialog() : base(1060, 596, "出招表") => _list = Add(new UiNode().At(0, 0, 1060, 596));

    public override (MenuKey Key, string What)[] KeyHints => [(MenuKey.Cancel, "关闭")];

    /// <summary>The keys may have changed since the last time.</summary>
    public override void BeforeShow()
    {
        _list.DestroyChildren();
        for (int i = 0; i < Moves.Length; i++)
            _list.Add(Row(Moves[i].Name, Moves[i].Keys)).At(i < Rows ? 50 : 546, 104 + i % Rows * RowStep, RowWidth, RowHeight);
    }

    public override void renderInput()
    {
        if (menuInput!.Confirm() | IsCancelled(menuInput)) Close();
    }

    private static UiNode Row(string name, string keys)
    {
        UiNode row = new();
        row.Add(new Image("row-idle").Filling());
        row.Add(new Text(name, "label")).At(40, RowHeight / 2);
        float x = RowWidth - 30;
        foreach (string part in keys.Split(' ').Reverse())
        {
            KeyCap cap = row.Add(new KeyCap(string.Join(" / ", part.Split('|').Select(KeyName))));
            x -= cap.Size.X;
            cap.At(x, (RowHeight - cap.Size.Y) / 2);
            x -= Gap;
        }
        return row;
    }

    private static string KeyName(string place)
    {
        InputSetVO set = GlobalModel.I.gameSettingModel.P1Input.keySet;
        string paths = place switch
        {
            "W" => set.up, "S" => set.down, "A" => set.left, "D" => set.right, "J" => set.attack, "K" => set.jump,
            "L" => set.dash, "U" => set.skill, "I" => set.bisha, "O" => set.special, _ => set.zeltor,
        };
        return InputNsUtil.GetInputName(paths.Split(';')[0]);
    }
}
