using Yearlight.App.Kit;
using Yearlight.App.Kit.Dialogs;

namespace Yearlight.Ui.Credits;

/// <summary>Who had a hand in the game, by what they did.</summary>
public sealed class CreditsUI : DialogBase
{
    private const float Width = 760, Height = 580, Line = 45, Lean = 4;

    private static readonly (string Role, string Deed)[] NormalUI =
    [
        ("策划", "立下灯节的规矩"),
        ("战斗设计", "让每一刀都算数"),
        ("程序", "让两台机器看见同一场决斗"),
        ("角色与动作", "教渡鸦与海潮各自的步法"),
        ("场景与特效", "点亮海峡两岸的风"),
        ("界面", "让光跟着你的手走"),
        ("音乐与声音", "把浪声、钟声与刀声调到一处"),
        ("测试", "输过无数次，好让你赢得公平"),
    ];

    public CreditsUI() : base(Width, Height, "制作名单")
    {
        for (int i = 0; i < NormalUI.Length; i++)
        {
            Image row = Add(new Image("row-idle").At(70 - i * Lean, 92 + i * Line, 640, 40));
            row.Add(new Text(NormalUI[i].Role, "label", "lamp").At(34, 20));
            row.Add(new Text(NormalUI[i].Deed, "note").At(210, 20));
        }
        Add(new Text("还有你。今年的灯，由你来点。", "body", "flame", 0.5f).At(Width / 2, 484));
        Add(new ButtonFace("关闭", "s", align: 0.5f) { Look = ButtonLook.Focus }.At(Width / 2 - 80, Height - 66, 160, 40).OnClick(Close));
    }

    public override (MenuKey Key, string What)[] KeyHints => [(MenuKey.Confirm, "关闭")];

    public override void renderInput()
    {
        if (menuInput.Confirm() | IsCancelled(menuInput)) Close();
    }
}
