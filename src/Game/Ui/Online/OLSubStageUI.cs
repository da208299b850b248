using Yearlight.App.Kit.Focus;
using Yearlight.Input.Menus;

namespace Yearlight.Ui.Online;

/// <summary>What the pages of the online screen share: menu keys walk over their buttons, and rest while a text is typed.</summary>
public abstract class OLSubStageUI : UiNode, IOLSubStageUI
{
    protected OLSubStageUI() => Size = Canvas.Standard;

    protected FocusPlane Buttons { get; } = new();

    public abstract void Init();

    public abstract void UnInit();

    /// <summary>The way back out of this page.</summary>
    public abstract void GoBack();

    public void ReadKeys(MenuInput keys)
    {
        if (UiHost.I.Typing is { } field)
        {
            if (keys.Exit() | keys.Cancel()) field.HasFocus = false;
            return;
        }
        bool left = keys.Left(), right = keys.Right(), up = keys.Up(), down = keys.Down(), confirm = keys.Confirm();
        if (left) Buttons.Move(-1, 0);
        if (right) Buttons.Move(1, 0);
        if (up) Buttons.Move(0, 1);
        if (down) Buttons.Move(0, -1);
        if (confirm) Buttons.Focused?.CallSelect();
        else ReadMoreKeys(keys);
    }

    protected virtual void ReadMoreKeys(MenuInput keys)
    {
        if (keys.Cancel() | keys.Exit()) GoBack();
    }

    /// <summary>Adds a button that keys and pointer reach.</summary>
    protected T AddBtn<T>(UiNode parent, T btn, Action onSelect) where T : FocusBtnBase
    {
        btn.onSelect += _ => onSelect();
        return parent.Add(Buttons.Add(btn));
    }
}
