using Yearlight.App.Kit.Dialogs;
using Yearlight.Platform.Loop;
using Yearlight.Player.Account;
using Yearlight.Ui.Account.Names;

namespace Yearlight.Ui.Account;

/// <summary>The form for a new account. It can fill itself in.</summary>
public sealed class RegisterUI : UiNode
{
    private readonly LoginDialog _parent;
    private readonly FormField accountInput, nicknameInput, passwordInput;

    public RegisterUI(LoginDialog parent)
    {
        _parent = parent;
        accountInput = Add(new FormField(parent.Buttons, "账号").At(70, 92));
        nicknameInput = Add(new FormField(parent.Buttons, "昵称").At(66, 156));
        nicknameInput.Input.MaxLength = OLGameService.LongestNickname;
        passwordInput = Add(new FormField(parent.Buttons, "密码").At(62, 220));
        Add(parent.Btn("一键填写", fastFillAll, "s").At(146, 284, 150, 40));
        Add(parent.Btn("换个昵称", fillRandNickName, "s").At(320, 284, 150, 40));
        Add(parent.Btn("注册", SubmitRegister).At(90, 338, 200, 52));
        Add(parent.Btn("返回登录", parent.ShowLogin).At(320, 338, 200, 52));
        Add(parent.Btn("关闭", parent.Close, "s").At(230, 406, 150, 40));
        accountInput.Then(nicknameInput).Then(passwordInput).Input.Submitted += SubmitRegister;
    }

    /// <summary>Enter sends the form from here.</summary>
    public TextField LastLine => passwordInput.Input;

    /// <summary>Takes what was typed for a login.</summary>
    public void Fill(string account, string password)
    {
        accountInput.Content = account;
        passwordInput.Content = password;
        fillRandNickName();
    }

    /// <summary>In the first line that is empty, else in the name, which the player may not like.</summary>
    public void BeginTyping()
    {
        FormField[] lines = [accountInput, nicknameInput, passwordInput];
        (Array.Find(lines, static line => line.Content.Length == 0) ?? nicknameInput).BeginTyping();
    }

    public void fastFillAll()
    {
        accountInput.Content = AccountUtil.GenerateAccount();
        fillRandNickName();
        passwordInput.Content = AccountUtil.GeneratePassword();
    }

    public void fillRandNickName() => nicknameInput.Content = NicknameUtil.GenerateNickname();

    public void SubmitRegister()
    {
        if (accountInput.Content.Length == 0) DialogManager.I?.Alert("请输入账号");
        else if (nicknameInput.Content.Length == 0) DialogManager.I?.Alert("请输入昵称");
        else if (passwordInput.Content.Length == 0) DialogManager.I?.Alert("请输入密码");
        else Register().Report("Registering");
    }

    private async Task Register()
    {
        (bool success, string? message) = await _parent.While("注册中…",
            OLGameService.I.register(accountInput.Content, passwordInput.Content, nicknameInput.Content));
        if (success) _parent.Close();
        else if (message != null) DialogManager.I?.Alert(message);
    }
}
