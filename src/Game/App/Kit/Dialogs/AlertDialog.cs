using Yearlight.App.Kit.Focus;

namespace Yearlight.App.Kit.Dialogs;

/// <summary>A message that the player closes. While it is open, no other screen hears the menu keys.</summary>
public sealed class AlertDialog : DialogBase
{
    private const float Width = 560, TextTop = 96, ButtonRoom = 136;

    private readonly Text _text;
    private readonly FocusBtnImg _closeBtn;

    public AlertDialog() : base(Width, 300)
    {
        _text = Add(new Text("", "body", "white", 0.5f) { UpAlign = 1 }.At(50, TextTop, Width - 100, 0));
        _closeBtn = Add(new FocusBtnImg("关闭").Sized(180, 52));
        _closeBtn.Anchor = new(0.5f, 0);
        _closeBtn.Position = new(-8, 66);
        _closeBtn.onSelect += _ => Close();
    }

    public AlertParamVO param { get; set; } = new();

    public override (MenuKey Key, string What)[] KeyHints => param.keyEnable ? base.KeyHints : [(MenuKey.GiveUp, param.closeBtnLabel)];

    /// <summary>Whether the close handler runs at the next closing.</summary>
    public bool invokeCloseHandle { get; set; } = true;

    public override void BeforeShow()
    {
        invokeCloseHandle = true;
        Title = param.title ?? "";
        _text.Content = param.message ?? "";
        _closeBtn.SetData(new FocusBtnData(param.closeBtnLabel, ""));
        _closeBtn.SetFocus(param.keyEnable);
        _closeBtn.ActiveSelf = param.allowClose;
        SetHeight(TextTop + _text.TextSize.Y + (param.allowClose ? ButtonRoom : 56));
    }

    public override void AfterShow()
    {
        base.AfterShow();
        menuInput.OnlyOneEnable();
    }

    public override void renderInput()
    {
        bool pressed = menuInput.Confirm() | IsCancelled(menuInput);
        if (pressed && param is { allowClose: true, keyEnable: true }) Close();
    }

    public override void AfterClose()
    {
        if (invokeCloseHandle) param.closeHandle?.Invoke();
    }
}
