using System.Diagnostics;
using Yearlight.Engine;
using Yearlight.Platform;
using Yearlight.Platform.Input;
using Yearlight.Platform.Storage;
using Yearlight.Platform.Ui;
using Yearlight.Player.Account;
using Yearlight.Player.Account.Requests;
using Yearlight.Player.Activities;
using Yearlight.Player.Profile;
using Yearlight.Player.Saves;
using Yearlight.Ui.Account;
using static Yearlight.Player.Account.OLGameSaver;

namespace Yearlight.Player;

public sealed class AccountTests : IDisposable
{
    private static readonly LoginDto Ann = new("Ann", "p-1");        // no key or cipher text can hold it by chance

    private readonly PlayerFixture _fixture = new();
    private readonly GameService _service = new();

    public AccountTests() => StartAgain();

    /// <summary>
    /// Answers come back in the game's own frames. That is arranged only within a test: one that the runner knew of
    /// would keep it waiting for an answer that arrives after the last frame.
    /// </summary>
    private static OLGameService Account
    {
        get
        {
            GameHost.I.MainThread.Install();
            return OLGameService.I;
        }
    }

    private PlayerModel Player => _fixture.Player;

    [Fact]
    public void The_first_login_gives_the_account_the_save_of_this_machine_and_logging_out_brings_it_back()
    {
        Player.ghost = 70;
        GameSaver.SavePlayerData();
        Assert.Equal((true, null), Do(Account.login(Ann)));
        Assert.Equal(["/login", "/save/syncLocalSave"], _service.Asked);
        Assert.Equal((70, "安", SaveStatus.LOADED), (Player.ghost, Player.nickName, Account.gameSaver.Status));

        PlayerCtrl.I.AddGhost(5);
        GameSaver.SavePlayerData();
        Do(Account.logout());
        Assert.Equal(["/save/save", "/logout"], _service.Asked[2..]);
        Assert.Equal((70, "游客"), (Player.ghost, Account.GetNickName()));

        Do(Account.login(Ann));
        Assert.Equal(75, Player.ghost);
    }

    [Fact]
    public void Saves_are_gathered_and_the_newest_goes_out_before_a_pause()
    {
        Do(Account.login(Ann));
        for (int i = 0; i < 10; i++)
        {
            PlayerCtrl.I.AddGhost(1);
            GameSaver.SavePlayerData();
        }
        Play(2);
        Assert.Equal(1, Sent());
        Assert.Equal(10, SaveUtil.parseSaveObject<PlayerSaveVO>(_service.Save)!.ghost);
        GameSaver.SavePlayerData();
        Play(8);
        Assert.Equal(1, Sent());
        Play(5);
        Assert.Equal((2, 2), (Sent(), _fixture.Saves));
    }

    [Fact]
    public void A_damaged_save_of_the_account_is_never_written_over()
    {
        _service.Save = "no save at all";
        Do(Account.login(Ann));
        Assert.Equal(SaveStatus.CRASHED, Account.gameSaver.Status);
        GameSaver.SavePlayerData();
        Play(3);
        Do(Account.logout());
        Assert.Equal("no save at all", _service.Save);
    }

    [Fact]
    public void What_a_failed_save_held_goes_out_when_the_game_ends()
    {
        Do(Account.login(Ann));
        PlayerCtrl.I.AddGhost(3);
        _service.Refusals["/save/save"] = 500;
        GameSaver.SavePlayerData();
        Play(2);
        Assert.True(_fixture.Kit.Dialogs.IsShowingDialog(_fixture.Kit.Dialogs.GetDialog("saveError")!));
        Account.Dispose();
        Assert.Equal(3, SaveUtil.parseSaveObject<PlayerSaveVO>(_service.Save)!.ghost);
    }

    [Fact]
    public void The_next_start_logs_in_again_by_the_key_or_else_by_the_password()
    {
        Do(Account.login(Ann));
        StartAgain();
        Assert.True(Do(Account.Init()));
        Assert.Equal("安", Account.GetNickName());

        _service.Refusals["/user/selfInfo"] = 401;
        StartAgain();
        Assert.True(Do(Account.Init()));
        Assert.Null(_fixture.Message);
        Assert.Equal("/login", _service.Asked[^1]);

        Assert.DoesNotContain("p-1", File.ReadAllText(GameHost.I.Get<DataFolder>().File("credentials.json")));
        Assert.Null(SaveUtil.Load<LoginCacheDto>(SaveUtil.SaveType.LOGIN_CACHE)!.password);
        Do(Account.login(Ann with { autoLogin = false, remeberPassword = false }));
        StartAgain();
        Do(Account.Init());
        Assert.Null(Account.LoginCache!.password);
    }

    [Fact]
    public void A_start_without_network_keeps_the_login_for_the_next_one()
    {
        Do(Account.login(Ann));
        StartAgain("http://127.0.0.1:9/");
        Assert.False(Do(Account.Init()));
        Assert.False(Account.IsLoggedIn);
        StartAgain();
        Assert.True(Do(Account.Init()));
    }

    [Fact]
    public void A_second_copy_of_the_game_does_not_share_the_firsts_account()
    {
        Do(Account.login(Ann));
        DataFolder second = GameHost.I.Get<DataFolder>(), first = new DataFolder(second.Path).Claim();
        second.Claim();
        GC.KeepAlive(first);
        StartAgain();
        Assert.Equal((false, false), (Do(Account.Init()), Account.IsLoggedIn));
    }

    [Fact]
    public void A_second_login_while_one_runs_is_dropped_and_a_logout_waits_for_its_turn()
    {
        Do(Account.login(Ann));
        var gate = new TaskCompletionSource();
        _service.Gate = gate.Task;
        Task servers = Account.ServerList(), logout = Account.logout();
        Assert.Equal((false, null), Do(Account.login(Ann)));
        gate.SetResult();
        Do(Task.WhenAll(servers, logout));
        Assert.Equal("/logout", _service.Asked[^1]);
        Assert.False(Account.IsLoggedIn);
    }

    [Fact]
    public void An_expired_login_is_told_once_and_leads_to_the_login()
    {
        Do(Account.login(Ann));
        Account.Requests.Token = "old";
        Do(Task.WhenAll(Account.ServerList(), Account.ServerList()));
        Assert.Equal("登录已过期，请重新登录", _fixture.Message);
        _fixture.Kit.Wait();
        _fixture.Kit.Press(Key.J);
        _fixture.Kit.Wait();
        Assert.Null(_fixture.Message);
        Assert.False(Account.IsLoggedIn);
    }

    [Theory]
    [InlineData(1, 9)]
    [InlineData(3, 50)]
    public void What_an_expired_login_kept_back_reaches_the_account_with_the_next_one_unless_it_went_on_elsewhere(int savedElsewhere, int ghost)
    {
        Do(Account.login(Ann));
        DateTimeOffset start = GameHost.I.Clock.Wall.GetUtcNow();
        _fixture.Kit.Game.Wall.Now += TimeSpan.FromMinutes(2);
        PlayerCtrl.I.AddGhost(9);
        GameSaver.SavePlayerData();
        Account.Requests.Token = "old";
        Play(2);
        Account.clientLogout();
        Assert.Equal(0, Player.ghost);

        _service.Save = SaveUtil.getSaveString(new PlayerSaveVO { ghost = 50, saveTime = start.AddMinutes(savedElsewhere).ToUnixTimeMilliseconds() })!;
        Do(Account.login(Ann));
        Play(2);
        Assert.Equal((ghost, ghost), (Player.ghost, SaveUtil.parseSaveObject<PlayerSaveVO>(_service.Save)!.ghost));
    }

    [Fact]
    public void A_refused_name_costs_nothing()
    {
        Do(Account.login(Ann));
        PlayerCtrl.I.AddTryTicket();
        _service.Refusals["/user/updateNickname"] = 1003;
        var gate = new TaskCompletionSource();
        _service.Gate = gate.Task;
        Account.modifyUserInfo();
        _fixture.Kit.Wait();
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
        dialog.Find<RegisterUI>()!.SubmitRegister();
        PlayUntil(() => Account.IsLoggedIn && !_fixture.Kit.Dialogs.IsShowingDialog(dialog));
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

    [Theory]
    [InlineData("""{ "server": "lamp.example" } // ours""", "http://lamp.example:18061/")]
    [InlineData("""{ "server": "https://lamp.example/game/" }""", "https://lamp.example/game/")]
    [InlineData("""{ "server": "file:///etc" }""", null)]
    [InlineData("{ server", null)]
    public void The_players_file_names_the_server(string file, string? address)
    {
        File.WriteAllText(GameHost.I.Get<DataFolder>().File(ServiceSettings.FileName), file);
        Assert.Equal(address, ServiceSettings.Current.Address);
    }

    [Fact]
    public void Without_a_server_the_game_stays_offline()
    {
        StartAgain(address: null);
        Assert.False(Account.Init().Result);
        (bool success, string? message) = Account.login(Ann).Result;
        Assert.False(success);
        Assert.Contains("没有设置游戏服务器", message);
        Assert.Empty(_service.Asked);
    }

    public void Dispose()
    {
        OLGameService.I.Requests.Token = null;          // nobody waits for a last save
        _fixture.Dispose();
        _service.Dispose();
    }

    private int Sent() => _service.Asked.Count(path => path == "/save/save");

    private void StartAgain() => StartAgain(_service.Address);

    private static void StartAgain(string? address) => GameHost.I.Provide(new OLGameService(address));

    /// <summary>Lets the game run in its own time, which all but stands still while the service works.</summary>
    private void Play(double seconds)
    {
        for (double time = 0; time < seconds; time += 0.25)
        {
            _fixture.Kit.Game.RunFrames(1, 0.25);
            Await(static () => !Account.Requests.requestUtil.isRequesting);
        }
    }

    private void PlayUntil(Func<bool> isReached)
    {
        for (int i = 0; i < 20 && !isReached(); i++) Play(0.25);
        Assert.True(isReached());
    }

    private T Do<T>(Task<T> work)
    {
        Do((Task)work);
        return work.Result;
    }

    private void Do(Task work)
    {
        Await(() => work.IsCompleted);
        work.GetAwaiter().GetResult();
    }

    /// <summary>The service answers when this machine finds the time.</summary>
    private void Await(Func<bool> isSo)
    {
        var waited = Stopwatch.StartNew();
        while (!isSo())
        {
            Assert.True(waited.Elapsed < TimeSpan.FromMinutes(1), "no answer");
            _fixture.Kit.Game.RunFrames(1, 0.0001);
            Thread.Sleep(1);
        }
    }
}
