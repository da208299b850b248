using Yearlight.App.Kit;
using Yearlight.App.Kit.Dialogs;
using Yearlight.App.Kit.Focus;
using Yearlight.Engine.Models;
using Yearlight.Engine.Sound;
using Yearlight.Input.Menus;

namespace Yearlight.Ui.Activities;

/// <summary>A panel of things that lie anywhere on it: the keys lead to what lies in line with the focus, else to the nearest in their direction.</summary>
public abstract class ActivityDialog : DialogBase
{
    protected ActivityDialog(float width, float height, string title) : base(width, height, title)
    {
        Items = Add(new ItemList().Filling());
        Add(new Button("关闭", "s", align: 0.5f).At(width - 146, 22, 112, 36).OnClick(Close));
    }

    public override (MenuKey Key, string What)[] KeyHints => [(MenuKey.Move, "选择"), (MenuKey.Confirm, "领取"), (MenuKey.Cancel, "关闭")];

    /// <summary>Everything that can have the focus lies in its content.</summary>
    protected ItemList Items { get; }

    public override void renderInput()
    {
        MenuInput keys = menuInput;
        bool left = keys.Left(), right = keys.Right(), up = keys.Up(), down = keys.Down(), confirm = keys.Confirm();
        if (left || right) Move(right ? 1 : -1, 0);
        if (up || down) Move(0, up ? 1 : -1);
        if (IsCancelled(keys)) Close();
        else if (confirm) OnConfirm();
    }

    protected virtual void OnConfirm() => Items.SelectFocused();

    private void Move(int right, int up)
    {
        if (Items.GetCurrentFocuseBtn() is not { } from || FocusWay.Next(from, Items.GetItems(), right, up) is not { } next) return;
        GlobalAudioCtrl.I?.SFX(UISound.SELECT);
        Items.Focus(next);
    }
}
