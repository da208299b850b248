using Yearlight.App.Kit.Dialogs;
using Yearlight.Engine.Models;
using Yearlight.Engine.Sound;

namespace Yearlight.App.FrontEnd;

/// <summary>A button of the main menu or of one of its sub-menus.</summary>
public abstract class MenuBtn : UiNode
{
    private bool _isFocused;

    protected MenuBtn(MenuBtnType type, string label)
    {
        (this.type, Label) = (type, label);
        TakesPointer = true;
    }

    public delegate void MenuBtnHandler(MenuBtn btn);

    public event MenuBtnHandler? onClick;

    public event MenuBtnHandler? onHover;

    public MenuBtnType type { get; }

    public string Label { get; }

    /// <summary>The menu that the button opens, or none.</summary>
    public SubMenuCtrler? subMenuContent { get; init; }

    /// <summary>A panel that the button opens over the menu, or none.</summary>
    public Action? Opens { get; init; }

    /// <summary>Said of the button while it has the focus.</summary>
    public string info { get; init; } = "";

    /// <summary>False: still being made; a click says so.</summary>
    public bool isOpen { get; set; } = true;

    /// <summary>Off: neither clicks nor the focus reach it.</summary>
    public bool enable { get; set; } = true;

    /// <summary>Column and row in a sub-menu.</summary>
    public (int X, int Y) id { get; set; }

    public string InfoLine => (isOpen ? "" : "【开发中】 ") + info;

    public void callClick()
    {
        if (!enable) return;
        if (!isOpen)
        {
            DialogManager.I?.Alert("该功能正在拼命开发中，敬请期待！");
            return;
        }
        GlobalAudioCtrl.I?.SFX(UISound.CONFRIM);
        if (Opens != null) Opens();
        else onClick?.Invoke(this);
    }

    public void callHover()
    {
        if (!enable) return;
        GlobalAudioCtrl.I?.SFX(UISound.SELECT);
        onHover?.Invoke(this);
    }

    public void setFocus(bool v)
    {
        if (v == _isFocused) return;
        _isFocused = v;
        ShowFocus(v);
    }

    protected abstract void ShowFocus(bool focused);

    protected override void OnClicked() => callClick();

    protected override void OnEntered()
    {
        if (!_isFocused) callHover();
    }

    protected override void Destroyed() => (onClick, onHover) = (null, null);
}
