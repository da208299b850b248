using Yearlight.App.Kit;
using Yearlight.App.Kit.Dialogs;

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

    public override (MenuKey Key, string What)[] KeyHints => [(MenuKey.Enter, "下一项"), (MenuKey.Exit, "关闭")];

    public override void BeforeShow() => ShowLogin();

    public override void AfterShow()
    {
        base.AfterShow();
        if (loginUI.ActiveSelf) loginUI.BeginTyping();
    }

    public override void BeforeClose()
    {
        base.BeforeClose();
        if (UiHost.I.Typing is { } field) field.HasFocus = false;
    }

    public override void renderInput()
    {
        if (IsCancelled(menuInput!)) Close();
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
}
