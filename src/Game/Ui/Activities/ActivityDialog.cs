using Yearlight.App.Kit;
using Yearlight.App.Kit.Dialogs;
using Yearlight.App.Kit.Focus;
using Yearlight.Engine.Models;
using Yearlight.Engine.Sound;
using Yearlight.Input.Menus;

namespace Yearlight.Ui.Activities;

/// <summary>A panel of things that lie anywhere on it: the keys lead to the nearest one in their direction.</summary>
public abstract class ActivityDialog : DialogBase
{
    /// <summary>How much worse a step to the side is than one ahead.</summary>
    private const float Sideways = 2.5f;

    protected ActivityDialog(float width, float height, string title) : base(width, height, title)
    {
        Items = Add(new ItemList().Filling());
    }

    public override (MenuKey Key, string What)[] KeyHints => [(MenuKey.Move, "选择"), (MenuKey.Confirm, "领取"), (MenuKey.Cancel, "关闭")];

    /// <summary>Everything that can have the focus lies in its content.</summary>
    protected ItemList Items { get; }

    public override void renderInput()
    {
        MenuInput keys = menuInput!;
        bool left = keys.Left(), right = keys.Right(), up = keys.Up(), down = keys.Down(), confirm = keys.Confirm();
        if (left) Move(-Vector2.UnitX);
        if (right) Move(Vector2.UnitX);
        if (up) Move(Vector2.UnitY);
        if (down) Move(-Vector2.UnitY);
        if (IsCancelled(keys)) Close();
        else if (confirm) OnConfirm();
    }

    protected virtual void OnConfirm() => Items.SelectFocused();

    private void Move(Vector2 way)
    {
        if (Items.GetCurrentFocuseBtn() is not { } from) return;
        FocusBtnBase? next = Items.GetItems().Where(item => item.IsActive && Ahead(from, item, way) > 1)
            .MinBy(item => Ahead(from, item, way) + Sideways * MathF.Abs(Ahead(from, item, new(way.Y, way.X))));
        if (next == null) return;
        GlobalAudioCtrl.I?.SFX(UISound.SELECT);
        Items.Focus(next);
    }

    private static float Ahead(UiNode from, UiNode to, Vector2 way) => Vector2.Dot(to.OnCanvas.Translation - from.OnCanvas.Translation, way);
}
