using Yearlight.App.Kit;
using Yearlight.App.Kit.Dialogs;
using Yearlight.App.Kit.Focus;
using Yearlight.Ui.Online;

namespace Yearlight.Ui.Account;

/// <summary>The way to the player's account, or to a new one.</summary>
public sealed class LoginDialog : DialogBase
{
    private readonly LoginUI loginUI;
    private readonly RegisterUI registerUI;

    public LoginDialog() : base(620, 470)
    {
        loginUI = Add(new LoginUI(this).Filling());
        registerUI = Add(new RegisterUI(this).Filling().Hidden());
    }

    public override (MenuKey Key, string What)[] KeyHints => UiHost.I.Typing is { } line
        ? [(MenuKey.Enter, line == loginUI.LastLine ? "登录" : line == registerUI.LastLine ? "注册" : "下一项"), (MenuKey.Exit, "停止输入")]
        : [(MenuKey.Move, "选择"), (MenuKey.Confirm, "确定"), (MenuKey.Exit, "返回")];

    /// <summary>Everything on both forms that keys reach.</summary>
    internal FocusPlane Buttons { get; } = new();

    public override void BeforeShow() => ShowLogin();

    public override void AfterShow()
    {
        base.AfterShow();
        if (loginUI.ActiveSelf) loginUI.BeginTyping();
    }

    /// <summary>While something is typed, Escape only ends the typing.</summary>
    public override void renderInput()
    {
        if (UiHost.I.Typing is { } field)
        {
            if (IsCancelled(menuInput)) field.HasFocus = false;
            return;
        }
        bool left = menuInput.Left(), right = menuInput.Right(), up = menuInput.Up(), down = menuInput.Down(), confirm = menuInput.Confirm();
        if (left || right) Buttons.Move(right ? 1 : -1, 0);
        if (up || down) Buttons.Move(0, up ? 1 : -1);
        if (IsCancelled(menuInput)) Close();
        else if (confirm) Buttons.Focused?.CallSelect();
    }

    public void ShowLogin()
    {
        Title = "登录";
        (loginUI.ActiveSelf, registerUI.ActiveSelf) = (true, false);
        loginUI.Init();
    }

    public void ShowRegister()
    {
        Title = "注册";
        (loginUI.ActiveSelf, registerUI.ActiveSelf) = (false, true);
        registerUI.BeginTyping();
    }

    /// <summary>The same for an account that was asked for but does not exist.</summary>
    public void ShowRegister(string account, string password)
    {
        registerUI.Fill(account, password);
        ShowRegister();
    }

    internal FocusBtnImg Btn(string label, Action select, string height = "m")
    {
        FocusBtnImg btn = Buttons.Add(new FocusBtnImg(label, label, height));
        btn.onSelect += _ => select();
        return btn;
    }
}
