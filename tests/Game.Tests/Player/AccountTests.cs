using Yearlight.Platform;
using Yearlight.Platform.Input;
using Yearlight.Platform.Storage;
using Yearlight.Player.Account;
using Yearlight.Player.Account.Requests;
using Yearlight.Player.Saves;
using static Yearlight.Player.Account.OLGameSaver;

namespace Yearlight.Player;

public sealed class AccountTests : AccountTest
{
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
        Assert.Equal((null, null), SaveUtil.Load<LoginCacheDto>(SaveUtil.SaveType.LOGIN_CACHE) is var cache ? (cache!.password, cache.token) : default);
        Do(Account.login(Ann with { autoLogin = false, remeberPassword = false }));
        StartAgain();
        Assert.False(Do(Account.Init()));
        Assert.Equal(("Ann", null), (Account.LoginCache!.account, Account.LoginCache.password));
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

    [Theory]
    [InlineData("text/html; charset=gbk", "<html>")]
    [InlineData("application/json", """{ "success": true, "result": { "id": 5 } }""")]
    public void What_is_no_account_does_not_keep_the_game_from_starting(string type, string page)
    {
        Do(Account.login(Ann));
        _service.Pages["/user/selfInfo"] = (type, page);
        StartAgain();
        Assert.False(Do(Account.Init()));
        Assert.False(Account.IsLoggedIn);

        _service.Pages.Clear();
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

        Do(Account.login(Ann));                         // as for a fight against himself
        PlayerCtrl.I.AddGhost(1);
        GameSaver.SavePlayerData();
        Play(2);
        Assert.Equal(0, Sent());
        Do(Account.logout());
        Assert.NotNull(new CredentialStore(first, "logins.json").Find("Ann"));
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
}
