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
        accountInput = Add(new FormField("账号").At(70, 92));
        nicknameInput = Add(new FormField("昵称").At(66, 156));
        passwordInput = Add(new FormField("密码").At(62, 220));
        Add(new Button("一键填写", "s", align: 0.5f).At(146, 284, 150, 40).OnClick(fastFillAll));
        Add(new Button("换个昵称", "s", align: 0.5f).At(320, 284, 150, 40).OnClick(fillRandNickName));
        Add(new Button("注册", "m", align: 0.5f).At(90, 338, 200, 52).OnClick(SubmitRegister));
        Add(new Button("返回登录", "m", align: 0.5f).At(320, 338, 200, 52).OnClick(parent.ShowLogin));
        Add(new Button("关闭", "s", align: 0.5f).At(230, 406, 150, 40).OnClick(parent.Close));
        accountInput.Then(nicknameInput).Then(passwordInput).Input.Submitted += SubmitRegister;
    }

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
        (Array.Find(lines, static line => line.Content.Length == 0) ?? nicknameInput).Input.BeginTyping();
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
        (bool success, string? message) = await OLGameService.I.register(accountInput.Content, passwordInput.Content, nicknameInput.Content);
        if (success) _parent.Close();
        else if (message != null) DialogManager.I?.Alert(message);
    }
}
