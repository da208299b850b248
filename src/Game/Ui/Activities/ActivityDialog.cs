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
    /// <summary>How much worse a step to the side is than one ahead.</summary>
    private const float Sideways = 2.5f;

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
        FocusBtnBase[] ahead = [.. Items.GetItems().Where(item => item.IsActive && Ahead(from, item, way) > 1)];
        FocusBtnBase[] inLine = Array.FindAll(ahead, item => Aside(from, item, way) < Vector2.Dot(from.Size + item.Size, Across(way)) / 2);
        FocusBtnBase? next = (inLine.Length > 0 ? inLine : ahead).MinBy(item => Ahead(from, item, way) + Sideways * Aside(from, item, way));
        if (next == null) return;
        GlobalAudioCtrl.I?.SFX(UISound.SELECT);
        Items.Focus(next);
    }

    private static float Ahead(UiNode from, UiNode to, Vector2 way) => Vector2.Dot(to.OnCanvas.Translation - from.OnCanvas.Translation, way);

    private static float Aside(UiNode from, UiNode to, Vector2 way) => MathF.Abs(Ahead(from, to, Across(way)));

    private static Vector2 Across(Vector2 way) => new(MathF.Abs(way.Y), MathF.Abs(way.X));
}
