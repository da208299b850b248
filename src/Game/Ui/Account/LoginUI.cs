using Yearlight.App.Kit.Dialogs;
using Yearlight.Platform.Loop;
using Yearlight.Player.Account;
using Yearlight.Ui.Online;

namespace Yearlight.Ui.Account;

/// <summary>The login form.</summary>
public sealed class LoginUI : UiNode
{
    /// <summary>With these words the game service says that nobody has the account.</summary>
    private const string UnknownAccount = "账号不存在";

    private readonly LoginDialog _parent;
    private readonly FormField accountInput, passwordInput;
    private readonly SwitchRow rememberPassToggle, showPasswordToggle, autoLoginToggle;

    public LoginUI(LoginDialog parent)
    {
        _parent = parent;
        accountInput = Add(new FormField(parent.Buttons, "账号").At(70, 96));
        passwordInput = Add(new FormField(parent.Buttons, "密码").At(66, 166));
        showPasswordToggle = Switch("显示密码", 44);
        rememberPassToggle = Switch("记住密码", 220);
        autoLoginToggle = Switch("自动登录", 396);
        Add(parent.Btn("登录", SubmitLogin).At(90, 320, 200, 52));
        Add(parent.Btn("注册", parent.ShowRegister).At(320, 320, 200, 52));
        Add(parent.Btn("关闭", parent.Close, "s").At(230, 398, 150, 40));
        accountInput.Then(passwordInput).Input.Submitted += SubmitLogin;
        showPasswordToggle.Changed += () => passwordInput.Input.IsMasked = !showPasswordToggle.IsOn;
        autoLoginToggle.Changed += () => rememberPassToggle.IsOn |= autoLoginToggle.IsOn;
        rememberPassToggle.Changed += () => autoLoginToggle.IsOn &= rememberPassToggle.IsOn;
    }

    /// <summary>Enter sends the form from here.</summary>
    public TextField LastLine => passwordInput.Input;

    /// <summary>Fills the form with the last login.</summary>
    public void Init()
    {
        showPasswordToggle.IsOn = false;
        rememberPassToggle.IsOn = autoLoginToggle.IsOn = true;
        passwordInput.Input.IsMasked = true;
        LoginCacheDto? last = OLGameService.I.LoginCache;
        accountInput.Content = last?.account ?? "";
        passwordInput.Content = last?.password ?? "";
        if (last == null) return;
        autoLoginToggle.IsOn = last.autoLogin;
        rememberPassToggle.IsOn = last.rememberPassword;        // the last word: without it nothing logs in by itself
    }

    public void BeginTyping() => (accountInput.Content.Length == 0 ? accountInput : passwordInput).BeginTyping();

    public void SubmitLogin()
    {
        if (accountInput.Content.Length == 0) DialogManager.I?.Alert("请输入账号");
        else if (passwordInput.Content.Length == 0) DialogManager.I?.Alert("请输入密码");
        else Login().Report("Logging in");
    }

    private SwitchRow Switch(string name, float x) => Add(_parent.Buttons.Add(new SwitchRow(name, 172)).At(x, 238));

    private async Task Login()
    {
        var form = new LoginDto(accountInput.Content, passwordInput.Content) { autoLogin = autoLoginToggle.IsOn, remeberPassword = rememberPassToggle.IsOn };
        (bool success, string? message) = await _parent.While("登录中…", OLGameService.I.login(form));
        if (success) _parent.Close();
        else if (message != null) DialogManager.I?.Alert(message, () => AfterRefusal(message));
    }

    private void AfterRefusal(string message)
    {
        if (message.StartsWith(UnknownAccount, StringComparison.Ordinal)) _parent.ShowRegister(accountInput.Content, passwordInput.Content);
    }
}
