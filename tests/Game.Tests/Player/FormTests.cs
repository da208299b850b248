using Yearlight.Platform.Input;
using Yearlight.Platform.Ui;
using Yearlight.Player.Activities;
using Yearlight.Ui.Account;

namespace Yearlight.Player;

/// <summary>Forms as a player meets them: with keys, and with a service that refuses.</summary>
public sealed class FormTests : AccountTest
{
    [Fact]
    public void Only_a_new_name_that_is_taken_has_a_price()
    {
        Do(Account.login(Ann));
        PlayerCtrl.I.AddTryTicket();
        _service.Refusals["/user/updateNickname"] = 1003;
        var gate = new TaskCompletionSource();
        _service.Gate = gate.Task;
        Account.modifyUserInfo();
        _fixture.Kit.Wait();
        _fixture.Kit.Press(Key.Enter);                  // the old one
        _fixture.Kit.Wait();
        Assert.Equal((1, false), (Player.tryTicket, _fixture.Kit.Dialogs.IsShowingDialog()));
        Account.modifyUserInfo();
        _fixture.Kit.Wait();
        _fixture.Kit.Type(Key.B);
        _fixture.Kit.Press(Key.Enter);
        Assert.Equal(0, Player.tryTicket);
        gate.SetResult();
        Play(5);
        Assert.Equal((1, "refused", "安"), (Player.tryTicket, _fixture.Message, Account.GetNickName()));
    }

    [Fact]
    public void The_login_form_leads_an_unknown_account_to_its_registration()
    {
        Assert.False(Account.IsLoggedIn);
        LoginDialog dialog = (LoginDialog)_fixture.Kit.Dialogs.ShowDialog("login")!;
        _fixture.Kit.Wait();
        Toggle[] switches = [.. dialog.FindAll<Toggle>()];          // show, remember, by itself
        switches[1].IsOn = false;
        Assert.False(switches[2].IsOn);
        switches[2].IsOn = true;
        Assert.True(switches[1].IsOn);
        TextField[] form = [.. dialog.FindAll<TextField>()];
        (form[0].Content, form[1].Content) = ("Bob", "p2");
        dialog.Find<LoginUI>()!.SubmitLogin();
        PlayUntil(() => _fixture.Message == "账号不存在");
        _fixture.Kit.Dialogs.CloseAlert(invokeCloseHandler: true);
        Play(1);

        form = [.. dialog.FindAll<TextField>()];
        Assert.Equal(("Bob", "p2"), (form[0].Content, form[2].Content));
        form[1].Content = new string('波', 99);
        Assert.Equal(25, form[1].Content.Length);
        dialog.Find<RegisterUI>()!.SubmitRegister();
        PlayUntil(() => Account.IsLoggedIn && !_fixture.Kit.Dialogs.IsShowingDialog(dialog));
    }

    [Fact]
    public void The_key_that_closes_a_message_never_lands_in_the_form_below()
    {
        Assert.False(Account.IsLoggedIn);
        LoginDialog dialog = (LoginDialog)_fixture.Kit.Dialogs.ShowDialog("login")!;
        TextField[] form = [.. dialog.FindAll<TextField>()];
        (form[0].Content, form[1].Content) = ("Ann", "wron");
        _fixture.Kit.Wait();
        _fixture.Kit.Type(Key.G);
        Assert.Equal(("wrong", "登录"), (form[1].Content, dialog.KeyHints[0].What));
        _fixture.Kit.Type(Key.Enter);
        PlayUntil(() => _fixture.Message == "密码错误");
        _fixture.Kit.Type(Key.J);
        _fixture.Kit.Type(Key.Enter);                   // the message still opens
        _fixture.Kit.Wait();
        _fixture.Kit.Type(Key.J);
        _fixture.Kit.Wait();
        Assert.Equal((null, "wrong", 1), (_fixture.Message, form[1].Content, _service.Asked.Count));

        _fixture.Kit.Type(Key.Backspace);               // the line has the keyboard again
        Assert.Equal("wron", form[1].Content);
    }

    [Fact]
    public void Enter_takes_the_letter_of_the_same_moment_along()
    {
        string? answer = null;
        _fixture.Kit.Dialogs.Prompt("name", (_, name) => answer = name, defaultValue: "Nam");
        _fixture.Kit.Wait();
        _fixture.Kit.Game.Devices.Text.Enter("e");
        _fixture.Kit.Type(Key.Enter);
        _fixture.Kit.Wait();
        Assert.Equal("Name", answer);
    }

    [Fact]
    public void A_guest_is_asked_to_log_in_and_keeps_what_he_has()
    {
        PlayerCtrl.I.AddGhost(7);                       // not saved yet
        Assert.False(Account.IsLoggedIn);
        Do(new RedeemCtrl().getRedeem("a&b", "master"));
        _fixture.Kit.Wait();
        Assert.Equal("请先登录", _fixture.Message);
        _fixture.Kit.Press(Key.J);
        _fixture.Kit.Wait();
        Assert.True(_fixture.Kit.Dialogs.IsShowingDialog(_fixture.Kit.Dialogs.GetDialog("login")!));
        Assert.Equal(7, Player.ghost);
        _service.Refusals["/login"] = 401;
        Assert.Equal((false, "账号或密码错误"), Do(Account.login(Ann)));
        _service.Pages["/login"] = ("application/json", """{ "success": false, "code": 401, "message": "账号不存在" }""");
        Assert.Equal((false, "账号不存在"), Do(Account.login(Ann)));
    }

    [Fact]
    public void A_code_pays_once()
    {
        Do(Account.login(Ann));
        Do(new RedeemCtrl().getRedeem("a&b", "master"));
        Assert.Equal(300, Player.ghost);
        _fixture.Kit.Dialogs.CloseAlert(invokeCloseHandler: false);
        _fixture.Kit.Wait();
        Do(new RedeemCtrl().getRedeem("a&b", "master"));
        Assert.Equal((300, "已经兑换过了，不能再次兑换"), (Player.ghost, _fixture.Message));
    }
}
