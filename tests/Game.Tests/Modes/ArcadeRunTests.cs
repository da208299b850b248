using Yearlight.Core.Collections;
using Yearlight.Core.Numerics;
using Yearlight.Data.Fighters;
using Yearlight.Data.Stages;
using Yearlight.Engine;
using Yearlight.Engine.Events;
using Yearlight.Engine.Models;
using Yearlight.Engine.Run;
using Yearlight.Modes.Arcade;
using Yearlight.Modes.Versus;
using Yearlight.Platform;
using Yearlight.Player;
using Yearlight.Player.Ads;
using Yearlight.Player.Profile;
using Yearlight.Player.Saves;

namespace Yearlight.Modes;

public sealed class ArcadeRunTests : IDisposable
{
    private readonly MatchFixture _match = new(new SingleGameCtrl(), GameConst.GameMode.SINGLE_ACRADE, prepare: TwoMissions);

    private static AcradeGameCtrl Run => AcradeGameCtrl.I;

    private static PlayerMissionVO Saved => PlayerCtrl.I.playerModel.mission;

    public void Dispose() => _match.Dispose();

    [Fact]
    public void The_mission_says_whom_the_player_meets_and_how_strong()
    {
        Assert.Equal("enemy", _match.Data.enemyGroup.fighterSelects!.Single().id);
        Assert.Equal("yard", _match.Data.mapSelect!.id);
        Assert.Equal((new Fix64(1500), new Fix64(1500)), (_match.Right.runData.hpMax, _match.Right.runData.hp));
        Assert.Equal(0.5f, (float)_match.Right.runData.basePowerPlus, 0.01f);
        Assert.Equal(new Fix64(1000), _match.Left.runData.hpMax);
    }

    [Fact]
    public void Where_whom_a_mission_names_is_missing_others_step_in()
    {
        GlobalModel.I.fighterModel = new() { _fighterParams = [new() { id = "player" }, new() { id = "other", isInSelectList = true }] };
        GlobalModel.I.mapModel = new() { _maps = [new() { id = "elsewhere", isInSelectList = true }] };
        Run.InitMissionSelects();
        Assert.Equal(("other", "elsewhere"), (_match.Data.enemyGroup.fighterSelects!.Single().id, _match.Data.mapSelect!.id));
    }

    [Fact]
    public void Points_come_from_what_the_enemy_loses_and_only_in_the_runs_own_fights()
    {
        FighterEvent.dispatch(FighterEventType.LOSE_HP, _match.Right, 40);
        FighterEvent.dispatch(FighterEventType.LOSE_HP, _match.Left, 40);
        Assert.Equal(80, _match.Data.missionScore);
        Run.clearAllStatus();
        FighterEvent.dispatch(FighterEventType.LOSE_HP, _match.Right, 40);
        Assert.Equal(80, _match.Data.missionScore);
    }

    [Fact]
    public void A_passed_mission_is_paid_and_saved_and_the_run_can_go_on_from_there()
    {
        WinnerScoreVO? shown = null;
        Run.ShowResult = score => shown = score;
        int ghost = PlayerCtrl.I.playerModel.ghost;
        _match.Data.missionScore = 500;
        _match.Data.playerWin = true;
        Run.onGameFinish();

        Assert.Equal(shown!.ghost, PlayerCtrl.I.playerModel.ghost - ghost);
        Assert.Equal(500 + shown.totalScore, _match.Data.missionScore);
        Assert.Equal((1, _match.Data.missionScore, "player", "helper"), (Saved.currentMission, Saved.currentScore, Saved.selectFighters!.Single(), Saved.selectFZ));
        Assert.True(Run.CheckContinueGame());

        Saved.selectFighters = ["somebody who left the game"];
        Assert.False(Run.CheckContinueGame());
    }

    [Fact]
    public void The_save_holds_what_a_won_fight_has_brought()
    {
        _match.Win();
        PlayerSaveVO save = SaveUtil.Load<PlayerSaveVO>(SaveUtil.SaveType.PLAYER_DATA)!;
        Assert.Equal((1, PlayerCtrl.I.playerModel.ghost), (save.mission!.currentMission, save.ghost));
        Assert.NotEqual(0, save.ghost);
    }

    [Fact]
    public void A_saved_run_waits_until_another_one_really_begins()
    {
        _match.Data.playerWin = true;
        Run.onGameFinish();
        Run.StartNewGame();
        Assert.True(Run.CheckContinueGame());
        Run.onGameStart();
        Assert.False(Run.CheckContinueGame());
    }

    [Theory]
    [InlineData(35, 1)]
    [InlineData(36, 0)]
    public void Whoever_loses_chooses_again_and_now_and_then_sees_an_ad(int dice, int ads)
    {
        Random usual = ListUtils.Random;
        var videos = new ScriptedVideos(false);
        GameHost.I.Provide<IRewardVideos>(videos);
        ListUtils.Random = new Loaded(dice);
        Run.onGameFinish();
        ListUtils.Random = usual;
        Assert.Equal(ads, videos.Shown);
    }

    [Fact]
    public void After_the_last_mission_there_is_no_run_to_go_on_with()
    {
        _match.Data.missionIndex = 1;
        _match.Data.playerWin = true;
        int passed = PlayerCtrl.I.playerModel.statistics.singleStatistics.PassCount;
        Run.onGameFinish();
        Assert.Equal(passed + 1, PlayerCtrl.I.playerModel.statistics.singleStatistics.PassCount);
        Assert.Equal(0, _match.Data.missionIndex);
        Assert.False(Run.CheckContinueGame());
    }

    [Theory]
    [InlineData(3, 15, 120, 6, GameConst.GameMode.SINGLE_ACRADE, 3000, 300, 300, 5000)]
    [InlineData(1, 0, 160, 1, GameConst.GameMode.SINGLE_ACRADE, 1000, 0, 0, 0)]
    [InlineData(0, 0, 160, 7, GameConst.GameMode.TEAM_ACRADE, 0, 0, 400, 0)]
    public void A_mission_is_worth_more_the_further_the_faster_and_the_harder(
        int index, int hits, int seconds, int level, GameConst.GameMode mode, int forPass, int forHits, int forTime, int forLevel)
    {
        FightModeData fight = new() { missionIndex = index, gameTimeSec = seconds };
        fight.playerGroup.maxHits = hits;
        WinnerScoreVO score = MissionScoring.calcuteScore(fight, new GameRunSetting { comLevel = level }, GameModes.Of(mode));
        Assert.Equal((forPass, forHits, forTime, forLevel), (score.baseScore, score.hitsScore, score.timeScore, score.hardScore));
    }

    [Theory]
    [InlineData(999, 49, 99)]
    [InlineData(10019, 500, 1000)]
    [InlineData(50000, 500, 1000)]
    public void Rewards_grow_with_the_points_up_to_a_limit(int points, int ghost, int exp)
    {
        WinnerScoreVO score = new() { baseScore = points };
        Assert.Equal((ghost, exp), (score.ghost, score.exp));
    }

    private static void TwoMissions()
    {
        GlobalModel model = GlobalModel.I;
        FighterBaseParam player = new() { id = "player", seriesType = SeriesType.CORVAN };
        FZBaseParam helper = new() { id = "helper" };
        model.fighterModel = new() { _fighterParams = [player, new() { id = "enemy" }] };
        model.fZModel = new() { _fighters = [helper] };
        model.mapModel = new() { _maps = [new MapBaseParam { id = "yard" }] };
        AcradeConfigVO mission = new()
        {
            maps = ["yard"], fighters = ["enemy"], assisters = ["helper"], singleParam = new() { hpPercent = 1.5f, atkPercent = 1.5f },
        };
        model.AcradeGameModels = [new() { seriesType = SeriesType.CORVAN, missions = [mission, mission] }];
        Run.StartNewGame();
        GameRunModel.I.fightModeData.playerGroup.SetSelectFighters([player], helper);
        Run.InitMissionSelects();
    }

    private sealed class Loaded(int value) : Random
    {
        public override int Next(int maxValue) => value;
    }
}
