using Yearlight.App.Kit;
using Yearlight.App.Kit.Overlays;
using Yearlight.App.Kit.Transitions;
using Yearlight.Battle.Scenes;
using Yearlight.Data.Fighters;
using Yearlight.Engine;
using Yearlight.Engine.Assets;
using Yearlight.Engine.Models;
using Yearlight.Engine.Run;
using Yearlight.Fighters;
using Yearlight.Platform.Loop;
using Yearlight.Player;
using Yearlight.Player.Activities.Missions;
using Yearlight.Player.Ads;
using Yearlight.Player.Ads.Analytics;
using Yearlight.Player.Profile;

namespace Yearlight.Modes.Arcade;

/// <summary>The arcade run: mission after mission with the fighters chosen once. It lives on between the fights.</summary>
public sealed class AcradeGameCtrl
{
    private const float WeakestHp = 0.1f, AdPercentAfterLoss = 35;

    private AcradeEventCtrl? eventCtrl;

    private AcradeGameCtrl() { }

    public static AcradeGameCtrl I => GameHost.I.Own(static () => new AcradeGameCtrl());

    /// <summary>Draws enemies and stages; no part of any fight.</summary>
    public Random Dice { get; set; } = Random.Shared;

    /// <summary>Shows what a passed mission has brought; the run goes on from there.</summary>
    public Action<WinnerScoreVO>? ShowResult { get; set; }

    public bool IsActive => GameModes.Current.IsAcrade;

    private static bool IsTeam => GameModes.Current.Fighters > 1;

    private static FightModeData FightData => GameRunModel.I.fightModeData;

    private static PlayerMissionVO Saved => PlayerCtrl.I.playerModel.mission;

    /// <summary>The saved run stays until the first fight of the new one: whoever turns back while choosing has lost nothing.</summary>
    public void StartNewGame() => FightData.ResetMission();

    /// <summary>Whether the saved run can go on. The game mode becomes the run's, whatever the answer.</summary>
    public bool CheckContinueGame() => FindSaved(out _, out _);

    public bool ContinueGame()
    {
        if (!FindSaved(out List<FighterBaseParam> fighters, out FZBaseParam? assist)) return false;
        FightData.playerGroup.SetSelectFighters(fighters, assist);
        (FightData.missionIndex, FightData.missionScore, FightData.missionTime) = (Saved.currentMission, Saved.currentScore, Saved.missionTime);
        StartNextMission();
        return true;
    }

    /// <summary>Whom the present mission brings, where, and to which music.</summary>
    public void InitMissionSelects()
    {
        if (GlobalModel.I.GetCurrentMission() is not { } mission)
        {
            Log.Error("mission 数据不存在!");
            return;
        }
        GlobalModel model = GlobalModel.I;
        int count = mission.getTeamFighterCount();
        List<FighterBaseParam> fighters = IsTeam
            ? [.. model.fighterModel.Among(mission.fighters[..count]).Take(count)]
            : [Draw(model.fighterModel.Among(mission.fighters))!];
        FightData.enemyGroup.SetSelectFighters(fighters, Draw(model.fZModel.Among(mission.assisters)));
        FightData.mapSelect = Draw(model.mapModel.Among(mission.maps));
        FightData.gameBGMode = mission.gameBGMode;
    }

    /// <summary>Loads the fighters of the next mission and goes to the order screen.</summary>
    public void StartNextMission() => LoadNextMission().Report("Loading the next mission");

    /// <summary>Makes an enemy as strong as the mission wants it. It does nothing outside the arcade modes.</summary>
    public void InitEnemyFighter(FighterMain fighter)
    {
        if (!IsActive || GlobalModel.I.GetCurrentMission() is not { } mission) return;
        AcradeConfigParamVO strength = IsTeam ? mission.teamParam : mission.singleParam;
        float hp = MathF.Max(strength.hpPercent, WeakestHp) * GlobalModel.I.gameConfigModel.hpMax * GameRunModel.I.currentSetting.lifeRate;
        fighter.runData.hpMax = new Fix64(hp);
        fighter.runData.hp = fighter.runData.hpMax;
        fighter.runData.basePowerPlus = new Fix64(MathF.Max(strength.atkPercent - 1, 0));
    }

    /// <summary>The first round begins: from now on points are counted and shown.</summary>
    public void onGameStart()
    {
        clearAllStatus();
        if (FightData.missionIndex == 0) Saved.Clear();
        eventCtrl = new AcradeEventCtrl(FightData);
        if (FightScreen.Hud?.missionFightUI is not { } panel) return;
        panel.UpdateScore();
        panel.UpdateTime();
        panel.SetEnable(true);
    }

    /// <summary>One second of fight time passed.</summary>
    public void RenderSec()
    {
        FightData.missionTime++;
        FightScreen.Hud?.missionFightUI.UpdateTime();
    }

    public void onGameFinish()
    {
        clearAllStatus();
        if (FightData.playerWin) PlayerWins();
        else playerLose();
    }

    /// <summary>Points are counted only in the run's own fights.</summary>
    public void clearAllStatus()
    {
        eventCtrl?.destroy();
        eventCtrl = null;
    }

    /// <summary>The same mission again, with whomever the player wants now. Now and then an ad lies over the selection.</summary>
    public static void playerLose()
    {
        if (AdsUtils.WillShowAutoAd(AdPercentAfterLoss, 0)) RewardedVideo.PlayOnce(AnalyticsEvent.AD_VIDEO_ACRADE_CONTINUE, static () => { }, static () => { });
        GlobalCtrl.I.LoadScene(SceneNames.Selection);
    }

    private void PlayerWins()
    {
        onMissionPass();
        WinnerScoreVO score = getMissionRewards();
        if (FightData.missionIndex == 0)
        {
            AllMissionComplete();
            return;
        }
        SaveRun();
        ShowResult?.Invoke(score);
    }

    /// <summary>After the last mission comes the first again, and there is no run to go on with.</summary>
    private static void onMissionPass()
    {
        FightData.missionIndex++;
        if (FightData.missionIndex >= GlobalModel.I.GetCurrentAcradeGameModel()?.missions.Count)
        {
            FightData.missionIndex = 0;
            Saved.Clear();
        }
    }

    /// <summary>The run goes on from the mission that comes next, with all points of the one just passed.</summary>
    private static void SaveRun()
    {
        Saved.gameMode = GameRunModel.I.gameMode;
        Saved.currentMission = FightData.missionIndex;
        Saved.currentScore = FightData.missionScore;
        Saved.missionTime = FightData.missionTime;
        Saved.selectFighters = FightData.playerGroup.GetFighterSelectIds();
        Saved.selectFZ = FightData.playerGroup.assisterSelect?.id;
    }

    /// <summary>The level is remembered before the experience is paid: the result screen shows the way from one to the other.</summary>
    private static WinnerScoreVO getMissionRewards()
    {
        PlayerCtrl player = PlayerCtrl.I;
        WinnerScoreVO score = MissionScoring.calcuteScore(FightData, GameRunModel.I.currentSetting, GameModes.Current);
        FightData.missionScore += score.totalScore;
        player.AddGhost(score.ghost);
        (score.beforeLv, score.beforeExpPercent) = (player.playerModel.level, player.playerModel.expPercent);
        player.AddExp(score.exp);
        return score;
    }

    private static void AllMissionComplete()
    {
        MissionReports.ArcadeCleared();
        PlayerStatisticsCtrl statistics = PlayerCtrl.I.statisticsCtrl;
        statistics.AddAcradePassCount();
        statistics.UpdateAcradeHighestScore(FightData.missionScore);
        statistics.UpdateAcradeMinPassTime(FightData.missionTime);
        Log.Info("all complete!");
        FightScreen.Trans.transOut(TransType.DARK, 1, static () => GlobalCtrl.I.LoadScene(SceneNames.ArcadeEnd));
    }

    /// <summary>Fighters and assist of the saved run, if all of them and its mission are still there.</summary>
    private static bool FindSaved(out List<FighterBaseParam> fighters, out FZBaseParam? assist)
    {
        (fighters, assist) = ([], null);
        if (!Enum.IsDefined(Saved.gameMode)) return false;
        GlobalModel model = GlobalModel.I;
        GameRunModel.I.gameMode = Saved.gameMode;
        if (Saved.selectFighters is not { Count: > 0 } ids || !ids.TrueForAll(model.fighterModel.IsExistFighter)) return false;
        fighters = ids.ConvertAll(model.fighterModel.GetFighterParam);
        if (GameModes.Current is not { IsAcrade: true } mode || fighters.Count != mode.Fighters) return false;
        if (Saved.selectFZ is not { } helper || !model.fZModel.IsExistFighter(helper)) return false;
        assist = model.fZModel.GetFZParam(helper);
        return Saved.currentMission > 0 && Saved.currentMission < model.GetCurrentAcradeGameModel(fighters[0].seriesType)?.missions.Count;
    }

    private async Task LoadNextMission()
    {
        if (await FightLoader.Run(Load, FightLoader.Failed, MainMenu.Return)) GlobalCtrl.I.LoadScene(SceneNames.Order);

        async Task Load(ResourceManager.LoadProgressHandler progress)
        {
            InitMissionSelects();
            GlobalCtrl.I.ClearGameAssetCache();
            GameRunModel.I.currentSetting.TakeFrom(GlobalModel.I.gameSettingModel);
            await LoadingAd.BeforeFight.Accompany(() => GlobalCtrl.I.LoadGameFighters(progress));
        }
    }

    private T? Draw<T>(List<T> choices) where T : class => choices.Count == 0 ? null : choices[Dice.Next(choices.Count)];
}
