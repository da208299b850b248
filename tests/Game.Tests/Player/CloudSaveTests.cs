using Yearlight.App.Kit.Dialogs;
using Yearlight.Battle;
using Yearlight.Platform;
using Yearlight.Platform.Input;
using Yearlight.Platform.Objects;
using Yearlight.Platform.Storage;
using Yearlight.Player.Profile;
using Yearlight.Player.Saves;
using static Yearlight.Player.Account.OLGameSaver;

namespace Yearlight.Player;

public sealed class CloudSaveTests : AccountTest
{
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
    public void What_is_no_answer_to_the_last_save_leaves_it_on_this_machine()
    {
        Do(Account.login(Ann));
        GameSaver.SavePlayerData();
        _service.Pages["/save/save"] = ("application/json", """{ "success": true, "result": {} }""");
        Account.Dispose();
        Assert.Single(Kept());
    }

    [Theory]
    [InlineData(2)]
    [InlineData(-20)]               // the clock ran ahead and was put right, or another machine's does
    public void What_was_saved_is_on_disk_until_the_account_has_it(int minutesLater)
    {
        Do(Account.login(Ann));
        PlayerCtrl.I.AddGhost(3);
        GameSaver.SavePlayerData();
        Play(2);
        _fixture.Kit.Game.Wall.Now += TimeSpan.FromMinutes(minutesLater);
        PlayerCtrl.I.AddGhost(6);
        GameSaver.SavePlayerData();                              // within the pause after the first

        KillAndStartAgain("http://127.0.0.1:9/");                // an evening without a network
        Assert.False(Do(Account.Init()));
        KillAndStartAgain();
        Assert.True(Do(Account.Init()));
        Assert.Equal(9, Player.ghost);
        Play(2);
        Assert.Equal(9, SaveUtil.parseSaveObject<PlayerSaveVO>(_service.Save)!.ghost);
        Assert.Empty(Kept());
    }

    [Fact]
    public void A_save_that_failed_is_told_once_and_tries_again_by_itself()
    {
        Do(Account.login(Ann));
        _service.Pages["/save/save"] = ("text/html", "<html>");
        GameSaver.SavePlayerData();
        Play(2);
        DialogBase told = _fixture.Kit.Dialogs.GetDialog("saveError")!;
        _fixture.Kit.Press(Key.Escape);
        Play(35);
        Assert.Equal((2, false), (Sent(), _fixture.Kit.Dialogs.IsShowingDialog(told)));
        _service.Pages.Clear();
        Play(35);
        Assert.Equal((3, 1), (Sent(), _fixture.Saves));
    }

    [Fact]
    public void A_failed_save_is_told_after_the_fight_and_who_then_logs_in_anew_does_not_wait_for_the_service()
    {
        Do(Account.login(Ann));
        SceneObject fight = _fixture.Kit.Game.Host.World.Add(new SceneObject("fight", new GameCtrl()));
        _service.Pages["/save/save"] = ("text/html", "<html>");
        GameSaver.SavePlayerData();
        Play(2);
        Assert.Equal((1, false), (Sent(), _fixture.Kit.Dialogs.IsShowingDialog()));

        fight.Destroy();
        _fixture.Kit.Wait();
        Assert.True(_fixture.Kit.Dialogs.IsShowingDialog(_fixture.Kit.Dialogs.GetDialog("saveError")!));
        _service.Gate = new TaskCompletionSource().Task;
        _fixture.Kit.Game.RunFrames(40, 1);
        Assert.True(Account.Requests.requestUtil.isRequesting);         // another try, which gets no answer at all
        Task name = Account.Requests.modifyNickname("Bo");
        _fixture.Kit.Press(Key.D);
        _fixture.Kit.Press(Key.J);
        Assert.False(Account.IsLoggedIn);
        Assert.True(_fixture.Kit.Dialogs.IsShowingDialog(_fixture.Kit.Dialogs.GetDialog("login")!));
        Assert.Single(Kept());

        Do(name);
        Assert.DoesNotContain("/user/updateNickname", _service.Asked);
        _service.Gate = Task.CompletedTask;
        Assert.True(Do(Account.login(Ann)).Success);
    }

    [Fact]
    public void Who_logs_in_anew_and_fights_until_the_service_has_answered_finds_the_form_after_the_fight()
    {
        Do(Account.login(Ann));
        TaskCompletionSource answer = new();
        _service.Gate = answer.Task;
        Account.reLogin();
        SceneObject fight = _fixture.Kit.Game.Host.World.Add(new SceneObject("fight", new GameCtrl()));
        answer.SetResult();
        PlayUntil(static () => !Account.IsLoggedIn);
        Assert.False(_fixture.Kit.Dialogs.IsShowingDialog());
        fight.Destroy();
        _fixture.Kit.Wait();
        Assert.True(_fixture.Kit.Dialogs.IsShowingDialog(_fixture.Kit.Dialogs.GetDialog("login")!));
    }

    [Fact]
    public void Who_gives_up_the_save_of_this_machine_gets_the_one_of_the_account()
    {
        Player.ghost = 5;
        GameSaver.SavePlayerData();
        _service.Refusals["/save/syncLocalSave"] = 1005;
        Do(Account.login(Ann));
        string elsewhere = _service.Save = SaveUtil.getSaveString(new PlayerSaveVO { ghost = 1371 })!;

        _service.Refusals["/save/load"] = 500;
        GiveUp();
        Assert.Equal((SaveStatus.SYNC_FAIL, elsewhere), (Account.gameSaver.Status, _service.Save));
        GiveUp();
        GameSaver.SavePlayerData();
        Play(2);
        Assert.Equal((1371, 1371), (Player.ghost, SaveUtil.parseSaveObject<PlayerSaveVO>(_service.Save)!.ghost));
    }

    [Fact]
    public void The_question_about_two_saves_comes_back_also_when_the_answer_is_there_at_once()
    {
        StartAgain(null);           // without a service every request has failed before it returns
        DialogBase question = _fixture.Kit.Dialogs.ShowDialog("syncSaveError")!;
        GiveUp();
        Assert.Equal(SaveStatus.SYNC_FAIL, Account.gameSaver.Status);
        Assert.True(_fixture.Kit.Dialogs.IsShowingDialog(question));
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
        Assert.Empty(Kept());
    }

    /// <summary>Answers the question about two saves: not that of this machine.</summary>
    private void GiveUp()
    {
        Play(1);
        foreach (Key key in (Key[])[Key.D, Key.D, Key.J]) _fixture.Kit.Press(key);
        Play(1);
        _fixture.Kit.Press(Key.J);
        Play(1);
    }

    /// <summary>The saves on this machine that wait for an account.</summary>
    private static string[] Kept() => Directory.GetFiles(GameHost.I.Get<DataFolder>().Path, "*.save", SearchOption.AllDirectories);
}
