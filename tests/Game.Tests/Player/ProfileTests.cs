using Yearlight.Battle;
using Yearlight.Engine;
using Yearlight.Engine.Run;
using Yearlight.Platform;
using Yearlight.Platform.Input;
using Yearlight.Platform.Objects;
using Yearlight.Player.Activities;
using Yearlight.Player.Profile;
using Yearlight.Player.Saves;

namespace Yearlight.Player;

public sealed class ProfileTests : IDisposable
{
    private readonly PlayerFixture _fixture = new();

    private PlayerModel Player => _fixture.Player;

    [Theory]
    [InlineData(511, 1)]
    [InlineData(512, 2)]
    [InlineData(1_125, 2)]
    [InlineData(1_126, 3)]
    [InlineData(2_058_713, 54)]
    [InlineData(2_058_714, 55)]
    public void The_level_follows_the_experience(long exp, int level) => Assert.Equal(level, LevelCurve.LevelAt(exp));

    [Fact]
    public void The_last_level_comes_with_all_its_experience_and_gains_no_more()
    {
        Player.exp = 2_058_713;
        Assert.True(PlayerCtrl.I.AddExp(2));
        Assert.Equal((55, 2_173_490), (Player.level, Player.exp));
        Assert.False(PlayerCtrl.I.AddExp(1000));
        Assert.Equal(2_173_490, Player.exp);
    }

    [Fact]
    public void A_level_is_half_done_half_way()
    {
        Player.exp = 819;
        Assert.Equal(0.5f, Player.expPercent);
    }

    [Fact]
    public void A_saved_profile_comes_back_whole()
    {
        Player.nickName = "小灯";
        Player.exp = 600;
        Player.tryTicket = 150;
        Player.activitySaveVO.redeemIds.Add("r1");
        Player.mission.selectFighters = ["raskel"];
        Player.challengeData.UseStageCount("one");
        PlayerCtrl.I.UnLockMap("desert");
        PlayerCtrl.I.statisticsCtrl.AddFighterWinCount("sellum");
        GameSaver.SavePlayerData();
        PlayerCtrl.I.ResetSaveData();

        bool? answered = null;
        GameSaver.LoadSave(succ => answered = succ);

        Assert.True(answered);
        Assert.Equal(("小灯", 600, 2, 99), (Player.nickName, Player.exp, Player.level, Player.tryTicket));
        Assert.Equal(["r1"], Player.activitySaveVO.redeemIds);
        Assert.Equal(["raskel"], Player.mission.selectFighters);
        Assert.Equal(2, Player.challengeData.GetStageRemainingCount("one"));
        Assert.True(PlayerCtrl.I.IsMapUnlocked("desert"));
        Assert.Equal("sellum", Player.getMostUseFighter().fighterId);
    }

    [Fact]
    public void What_a_record_lacks_stays_and_what_is_empty_replaces()
    {
        Player.nickName = "小灯";
        Player.unLockFighterIds.Add("sellum");
        Player.unLockMapIds.Add("desert");
        Assert.True(Player.LoadSave(new PlayerSaveVO { nickName = "", unLockMapIds = [], ghost = -5, OlEnergy = 1000 }).isSuccess);
        Assert.Equal("小灯", Player.nickName);
        Assert.Equal(["sellum"], Player.unLockFighterIds);
        Assert.Empty(Player.unLockMapIds);
        Assert.Equal((0, 999), (Player.ghost, Player.OlEnergy));
    }

    [Fact]
    public void The_save_of_a_newer_game_is_neither_read_nor_overwritten()
    {
        SaveUtil.Save(SaveUtil.SaveType.PLAYER_DATA, new PlayerSaveVO { saveVersion = 131, ghost = 77 });
        PlayerCtrl.I.ApplyLocalSaveData();
        Assert.Equal(0, Player.ghost);
        Assert.Contains("更新的版本", _fixture.Message);

        GameSaver.SavePlayerData();

        Assert.Equal(0, _fixture.Saves);
        Assert.Equal(77, SaveUtil.Load<PlayerSaveVO>(SaveUtil.SaveType.PLAYER_DATA)!.ghost);
    }

    [Fact]
    public void Who_has_to_begin_anew_is_told_why()
    {
        PlayerCtrl.I.ApplyLocalSaveData();
        Assert.Null(_fixture.Message);
        SaveUtil.Store.Set("PLAYER_DATA", "damaged");
        PlayerCtrl.I.ApplyLocalSaveData();
        Assert.Contains("无法读取", _fixture.Message);
        Assert.Equal("damaged", SaveUtil.Store.Get("PLAYER_DATA.damaged-1"));
        _fixture.Kit.Wait();
        _fixture.Kit.Press(Key.J);
        _fixture.Kit.Wait();
        Assert.Null(_fixture.Message);

        string file = Path.GetTempFileName();
        File.WriteAllText(file, "not json");
        GameHost.I.Provide(new SaveStore(file));
        PlayerCtrl.I.ApplyLocalSaveData();
        Assert.Contains("无法读取", _fixture.Message);
        File.Delete(file + ".damaged-1");
    }

    [Fact]
    public void A_save_that_the_disk_refuses_is_told_once_with_its_place_but_not_in_a_fight()
    {
        GameSaver.SavePlayerData();
        string folder = Path.GetTempFileName();         // a file where the folder should be
        GameHost.I.Provide(new SaveStore(Path.Combine(folder, "saves.json")));
        SceneObject fight = _fixture.Kit.Game.Host.World.Add(new SceneObject("fight", new GameCtrl()));
        GameSaver.SavePlayerData();
        Assert.Equal((1, null), (_fixture.Saves, _fixture.Message));

        fight.Destroy();
        _fixture.Kit.Wait();
        Assert.Contains(SaveUtil.Folder.Path, _fixture.Message);
        _fixture.Kit.Press(Key.J);
        _fixture.Kit.Wait();
        GameSaver.SavePlayerData();
        Assert.Null(_fixture.Message);
        File.Delete(folder);
    }

    [Theory]
    [InlineData(0, 19, 0)]
    [InlineData(0, 45, 2)]
    [InlineData(5, 200, 6)]
    [InlineData(30, 19, 30)]
    [InlineData(30, 21, 6)]
    public void Online_energy_comes_back_with_time(int before, int minutes, int after)
    {
        Player.OlEnergy = before;
        Player.otherSave.lastRecoverOLEnergyTime = GameHost.I.Clock.LocalNow.AddMinutes(-minutes);
        Player.updateOlEnergy();
        Assert.Equal(after, Player.OlEnergy);
    }

    [Fact]
    public void Only_time_with_the_game_open_counts_as_played()
    {
        _fixture.Kit.Game.RunFrames(1, 600);
        GameSaver.SavePlayerData();
        _fixture.Kit.Game.Wall.Now += TimeSpan.FromHours(9);
        PlayerCtrl.I.ApplyLocalSaveData();
        _fixture.Kit.Game.RunFrames(1, 300);
        _fixture.Kit.Game.Wall.Now += TimeSpan.FromHours(9);            // the lid is closed
        Assert.Equal(15, Player.otherSave.getGameLastMinutes(), 0.1);
    }

    [Fact]
    public void Signing_in_counts_until_midnight()
    {
        Assert.False(ActivityService.I.TodayIsSigned());
        Player.activitySaveVO.LastSignDate = GameHost.I.Clock.LocalNow.Date;
        Assert.True(ActivityService.I.TodayIsSigned());
        _fixture.Kit.Game.Wall.Now += TimeSpan.FromDays(1);
        Assert.False(ActivityService.I.TodayIsSigned());
    }

    [Fact]
    public void Arcade_records_belong_to_the_form_that_is_played()
    {
        PlayerStatisticsCtrl statistics = PlayerCtrl.I.statisticsCtrl;
        GameRunModel.I.gameMode = GameConst.GameMode.TEAM_ACRADE;
        statistics.AddAcradePassCount();
        foreach (int time in (int[])[29, 400, 300, 350]) statistics.UpdateAcradeMinPassTime(time);
        foreach (int score in (int[])[500, 900, 700]) statistics.UpdateAcradeHighestScore(score);
        GameRunModel.I.gameMode = GameConst.GameMode.TRAINING;
        statistics.AddAcradePassCount();

        AcradeStatisticsVO team = Player.statistics.teamStatistics;
        Assert.Equal((1, 300, 900), (team.PassCount, team.minPassTime, team.HighestScore));
        Assert.Equal(0, Player.statistics.singleStatistics.PassCount);
    }

    public void Dispose() => _fixture.Dispose();
}
