using Yearlight.App.Kit.Dialogs;
using Yearlight.Engine;
using Yearlight.Platform.Loop;
using Yearlight.Player.Account;

namespace Yearlight.Ui.Account;

/// <summary>The login form.</summary>
public sealed class LoginUI : UiNode
{
    /// <summary>With these words the game service says that nobody has the account.</summary>
    private const string UnknownAccount = "账号不存在";

    private readonly LoginDialog _parent;
    private readonly FormField accountInput, passwordInput;
    private readonly Toggle rememberPassToggle, showPasswordToggle, autoLoginToggle;

    public LoginUI(LoginDialog parent)
    {
        _parent = parent;
        accountInput = Add(new FormField("账号").At(70, 96));
        passwordInput = Add(new FormField("密码").At(66, 166));
        showPasswordToggle = Switch("显示密码", 62);
        rememberPassToggle = Switch("记住密码", 228);
        autoLoginToggle = Switch("自动登录", 394);
        Add(new Button("登录", "m", align: 0.5f).At(90, 320, 200, 52).OnClick(SubmitLogin));
        Add(new Button("注册", "m", align: 0.5f).At(320, 320, 200, 52).OnClick(parent.ShowRegister));
        Add(new Button("关闭", "s", align: 0.5f).At(230, 398, 150, 40).OnClick(parent.Close));
        accountInput.Then(passwordInput).Input.Submitted += SubmitLogin;
        showPasswordToggle.Changed += shown => passwordInput.Input.IsMasked = !shown;
        autoLoginToggle.Changed += on =>
        {
            if (on) rememberPassToggle.IsOn = true;
        };
        rememberPassToggle.Changed += on =>
        {
            if (!on) autoLoginToggle.IsOn = false;
        };
    }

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

    public void BeginTyping() => (accountInput.Content.Length == 0 ? accountInput : passwordInput).Input.HasFocus = true;

    public void SubmitLogin()
    {
        if (accountInput.Content.Length == 0) DialogManager.I?.Alert("请输入账号");
        else if (passwordInput.Content.Length == 0) DialogManager.I?.Alert("请输入密码");
        else Login().Report("Logging in");
    }

    private Toggle Switch(string name, float x)
    {
        Toggle toggle = Add(new Toggle());
        toggle.At(x, 246, toggle.Size.X, toggle.Size.Y);
        Add(new Text(name, "tag", "bone").At(x + toggle.Size.X + 8, 246 + toggle.Size.Y / 2));
        return toggle;
    }

    private async Task Login()
    {
        var form = new LoginDto(accountInput.Content, passwordInput.Content) { autoLogin = autoLoginToggle.IsOn, remeberPassword = rememberPassToggle.IsOn };
        (bool success, string? message) = await OLGameService.I.login(form);
        if (success) _parent.Close();
        else if (message != null) DialogManager.I?.Alert(message, () => AfterRefusal(message));
    }

    private void AfterRefusal(string message)
    {
        if (message.StartsWith(UnknownAccount, StringComparison.Ordinal)) _parent.ShowRegister(accountInput.Content, passwordInput.Content);
    }
}
