using Yearlight.Data.Player;
using Yearlight.Engine;
using Yearlight.Engine.Run;
using Yearlight.Platform;
using Yearlight.Player.Activities.Idle;
using Yearlight.Player.Activities.Missions;
using Yearlight.Player.Activities.OnlineBuffs;
using Yearlight.Player.Activities.SignIn;
using Yearlight.Player.Activities.Vip;
using Yearlight.Player.Ads;
using Yearlight.Player.Saves;
using Kind = Yearlight.Player.Activities.OnlineBuffs.OLRewardConst.RewardType;
using static Yearlight.Data.Fighters.FighterSelectConst;

namespace Yearlight.Player;

public sealed class DailyTests : IDisposable
{
    private readonly PlayerFixture _fixture = new();

    private static DailyMissionService Missions => DailyMissionService.I;

    private static VIPService Vip => VIPService.I;

    private static HookRewardService Idle => HookRewardService.I;

    [Fact]
    public void A_day_has_its_fixed_missions_first_and_others_by_their_weight()
    {
        Begin(Task("a", isFixed: true), Task("never", weight: 0), Task("b"), Task("c"), Task("d", isFixed: true), Task("e"), Task("f"));
        List<string> today = [.. Missions.Missions!.Select(static mission => mission.taskId)];
        Assert.Equal(["a", "d"], today.Take(2));
        Assert.Equal(5, today.Distinct().Count());
        Assert.DoesNotContain("never", today);
    }

    [Fact]
    public void Missions_follow_what_was_played_until_the_next_day()
    {
        Begin(Task("any", GameModeType.ANY, target: 3), Task("team", GameModeType.TEAM), Task("run", GameModeType.ARCADE_ANY), Task("online", GameModeType.ONLINE));
        GameRunModel.I.gameMode = GameConst.GameMode.TEAM_ACRADE;
        MissionReports.FightFinished();
        Missions.OnGameModeCompleted(GameModeType.ARCADE_ANY, isClear: false);
        Assert.Equal([2, 1, 0, 0], Progress("any", "team", "run", "online"));
        MissionReports.ArcadeCleared();
        Assert.Equal([2, 1, 1, 0], Progress("any", "team", "run", "online"));

        Begin(Task("other"));                       // the same day, the game was started again
        Assert.Equal(MissionStatus.CanClaim, Missions.GetMission("run")!.status);
        _fixture.Kit.Game.Wall.Now += TimeSpan.FromDays(1);
        Missions.CheckAndRefreshIfNeeded();
        Assert.Null(Missions.GetMission("any"));
    }

    [Fact]
    public void Each_reward_is_paid_once_and_the_score_stops_at_the_full_one()
    {
        Begin(Task("a", score: 95), Task("b", score: 10));
        Assert.False(Missions.ClaimMissionReward("a"));
        MissionReports.FightFinished();
        Assert.True(Missions.ClaimMissionReward("a"));
        Assert.False(Missions.ClaimMissionReward("a"));
        Assert.Equal((100, 95, false), (_fixture.Player.ghost, Missions.TotalScore, Missions.ClaimMaxReward()));
        Assert.True(Missions.ClaimMissionReward("b"));
        Assert.Equal(100, Missions.TotalScore);
        Assert.True(Missions.ClaimMaxReward());
        Assert.False(Missions.ClaimMaxReward());
        Assert.Equal(2, _fixture.Player.tryTicket);
    }

    [Fact]
    public void Watched_videos_raise_the_level_which_pays_once_a_day()
    {
        VIPLevelLibraryConfig levels = new() { levelConfigs = [Level(1, 2, ghost: 10), Level(2, 4, ghost: 30)] };
        Vip.Init(levels);
        Vip.OnAdWatched();
        Assert.Equal((0, 2, false), (Vip.CurrentLevel, Vip.GetNextLevelRequiredCount(), Vip.ClaimDailyReward()));
        Vip.OnAdWatched();
        Vip.OnAdWatched();
        Assert.Equal((1, 0.5f, false), (Vip.CurrentLevel, Vip.GetProgressPercentage(), Vip.IsMaxLevel));
        Assert.True(Vip.ClaimDailyReward());
        Assert.False(Vip.ClaimDailyReward());

        _fixture.Kit.Game.Wall.Now += TimeSpan.FromDays(1);
        Vip.Init(levels);
        Vip.OnAdWatched();
        Assert.True(Vip.IsMaxLevel && Vip.ClaimDailyReward());
        Assert.Equal(40, _fixture.Player.ghost);
    }

    [Fact]
    public void The_small_gift_comes_back_after_its_time_or_for_a_video()
    {
        GameHost.I.Provide<IRewardVideos>(new ScriptedVideos(true, true));
        Idle.configModel = new HookRewardModel { cooldownMinutes = 30, rewardConfigs = [new RewardConfig { reward = RewardType.TryTicket, minCount = 2, maxCount = 2 }] };
        Assert.Equal(3, Idle.GetAvailableRewards().Count);
        Idle.ChooseReward(Idle.currentSelection[0]);
        Assert.Equal((2, false, "30:00"), (_fixture.Player.tryTicket, Idle.CanClaimReward(), Idle.GetCooldownText()));

        _fixture.Kit.Game.Wall.Now += TimeSpan.FromMinutes(29);
        Assert.Equal("01:00", Idle.GetCooldownText());
        Idle.GetAvailableRewards();
        Idle.ChooseRewardAll();
        Assert.Equal((8, "30:00"), (_fixture.Player.tryTicket, Idle.GetCooldownText()));
        _fixture.Kit.Game.Wall.Now += TimeSpan.FromMinutes(30);
        Assert.True(Idle.CanClaimReward());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_clock_that_was_wrong_closes_nothing_for_longer_than_a_day(bool isPutRightBetweenTwoRuns)
    {
        _fixture.Kit.Game.Wall.Now += TimeSpan.FromDays(30);
        Begin(Task("wrong"));
        Idle.configModel = new HookRewardModel { cooldownMinutes = 30, rewardConfigs = [new RewardConfig { reward = RewardType.Ghost, minCount = 2, maxCount = 2 }] };
        Idle.GetAvailableRewards();
        Idle.ChooseReward(Idle.currentSelection[0]);
        AdsCDUtils.setCD(AdsCDTag.ADD_EXP, 3);
        _fixture.Player.updateOlEnergy();
        _fixture.Player.OlEnergy = 0;
        Light(1);
        GameSaver.SavePlayerData();

        _fixture.Kit.Game.Wall.Now -= TimeSpan.FromDays(28);
        if (isPutRightBetweenTwoRuns)
        {
            PlayerCtrl.I.ApplyLocalSaveData();
            AdsCDUtils.Forget();
        }
        Begin(Task("right"));
        Assert.Equal((true, "30:00"), (AdsCDUtils.isOK(AdsCDTag.ADD_EXP, isShowAlert: false), Idle.GetCooldownText()));
        Assert.NotNull(Missions.GetMission("right"));
        Assert.False(Day7Track.IsReady);
        _fixture.Player.updateOlEnergy();
        _fixture.Kit.Game.Wall.Now += TimeSpan.FromMinutes(45);
        _fixture.Player.updateOlEnergy();
        Assert.Equal((true, 2), (Idle.CanClaimReward(), _fixture.Player.OlEnergy));
        _fixture.Kit.Game.Wall.Now += TimeSpan.FromDays(1);
        Assert.Equal([SignState.Available], States(2));
    }

    [Fact]
    public void A_day_of_lamps_begins_a_day_after_the_first_one_was_lit()
    {
        Assert.Equal([SignState.Available, SignState.Wait, SignState.Wait], States(1, 2, 7));
        Light(1);
        Light(1);
        Assert.Equal(10, _fixture.Player.ghost);
        _fixture.Kit.Game.Wall.Now += TimeSpan.FromHours(23);
        Assert.Equal([SignState.Claimed, SignState.Wait], States(1, 2));
        Assert.False(Day7Track.IsReady);                // though the calendar has another day
        _fixture.Kit.Game.Wall.Now += TimeSpan.FromHours(27);
        Assert.Equal([SignState.Makeup, SignState.Available, SignState.Wait], States(2, 3, 4));
        Assert.True(Day7Track.IsReady);

        _fixture.Kit.Game.Wall.Now += TimeSpan.FromDays(20);
        Assert.Equal([SignState.Makeup, SignState.Wait], States(6, 7));        // the last one waits for all others
        for (int day = 2; day < 7; day++) Light(day);
        Assert.Equal([SignState.Makeup], States(7));
        Light(7);
        Assert.True(Day7Track.IsFinished);
        Assert.False(Day7Track.IsReady);
    }

    [Fact]
    public void Signing_in_by_count_goes_through_its_list_once_a_day()
    {
        _fixture.Data.signInSetting.rewards = [new(RewardType.Ghost, 5), new(RewardType.Ghost, 7)];
        SignInCtrl.I.LoadSave();
        for (int day = 0; day < 3; day++)
        {
            SignInCtrl.I.Sign();
            SignInCtrl.I.Sign();
            _fixture.Kit.Game.Wall.Now += TimeSpan.FromDays(1);
        }
        _fixture.Data.signInSetting.rewards = [];
        Assert.Equal((2, 12), (_fixture.Player.signInVO.signTimes, _fixture.Player.ghost));
    }

    [Fact]
    public void The_days_buffs_stay_the_same_all_day_and_begin_anew_the_next()
    {
        _fixture.Data.lockFighterSetting.lockFighters = [.. "abcdefg".Select(static id => new LockFighterVO { fighterId = $"{id}", unLockLv = 5 })];
        OLRewardService buffs = OLRewardService.Instance;
        buffs.InitTodayReward();
        List<string> drawn = buffs.dailyBuffVO.unLockFighters;
        Assert.Equal((5, 1, 0), (drawn.Count, buffs.GetTmpExpRate(), buffs.GetTmpEnergy()));
        int most = _fixture.Player.OlEnergyMax;
        buffs.GetTodayReward();
        buffs.InitTodayReward();
        Assert.Equal(drawn, buffs.dailyBuffVO.unLockFighters);
        Assert.Equal((2, 2, most + 8), (buffs.GetTmpExpRate(), buffs.GetTmpGhostRate(), _fixture.Player.OlEnergyMax));
        Assert.Equal((true, false), (buffs.isTempUnlockFighter(drawn[2], FighterType.FIGHTER), buffs.isTempUnlockFighter(drawn[3], FighterType.FIGHTER)));

        int energy = _fixture.Player.OlEnergy;
        buffs.Raise(Kind.Energy);
        buffs.Raise(Kind.Fighter);
        buffs.Raise(Kind.Ticket);
        Assert.Equal((energy + 16, 24, 1 + 2), (_fixture.Player.OlEnergy, buffs.GetTmpEnergy(), _fixture.Player.tryTicket));
        Assert.True(buffs.isTempUnlockFighter(drawn[3], FighterType.FIGHTER));

        _fixture.Kit.Game.Wall.Now += TimeSpan.FromDays(1);
        buffs.InitTodayReward();
        Assert.Equal((0, 1), (buffs.GetTmpEnergy(), buffs.GetTmpExpRate()));
    }

    public void Dispose() => _fixture.Dispose();

    private static DailyMissionConfig Task(string id, GameModeType mode = GameModeType.ANY, int target = 1, bool isFixed = false, int score = 20, int weight = 50) => new()
    {
        taskId = id,
        gameMode = mode,
        targetCount = target,
        isFixed = isFixed,
        score = score,
        randomWeight = weight,
        rewards = [new MissionRewardItem { rewardType = RewardType.Ghost, amount = 100 }],
    };

    private static VIPLevelConfig Level(int level, int videos, int ghost) =>
        new() { level = level, requiredAdCount = videos, dailyRewards = [new MissionRewardItem { rewardType = RewardType.Ghost, amount = ghost }] };

    private static void Begin(params DailyMissionConfig[] tasks) => Missions.Init(new TaskLibraryConfig { taskConfigs = [.. tasks] },
        new MaxScoreRewardConfig { rewards = [new MissionRewardItem { rewardType = RewardType.TryTicket, amount = 2 }] });

    private static int[] Progress(params string[] ids) => [.. ids.Select(static id => Missions.GetMission(id)!.currentProgress)];

    private static SignState[] States(params int[] days) => [.. days.Select(Day7Track.StateOf)];

    private static void Light(int day) => Day7Track.Sign(day, new RewardVO(RewardType.Ghost, 10));
}
