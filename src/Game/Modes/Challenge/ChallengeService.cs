using Yearlight.App.Kit;
using Yearlight.App.Kit.Transitions;
using Yearlight.Data.Challenge;
using Yearlight.Data.Fighters;
using Yearlight.Data.Player;
using Yearlight.Data.Stages;
using Yearlight.Engine;
using Yearlight.Engine.Models;
using Yearlight.Engine.Run;
using Yearlight.Modes.Challenge.Waves;
using Yearlight.Platform.Loop;
using Yearlight.Player;
using Yearlight.Player.Profile;

namespace Yearlight.Modes.Challenge;

/// <summary>The challenges of the whole game: what there is, how often the player may still try today, and the run he plays.</summary>
public sealed class ChallengeService
{
    private ChallengeRunData? _runData;
    private ChallengeConfigDatabase? _configDatabase;
    private ChallengeStageConfig? _stageConfig;

    /// <summary>Whose attempts were looked at, and for which day.</summary>
    private (PlayerModel? Profile, DateTime Day) _checked;

    private ChallengeService() { }

    public static ChallengeService I => GameHost.I.Own(static () => new ChallengeService());

    /// <summary>An attempt was used: the stage, and how many are left today.</summary>
    public event Action<string, int>? OnChallengeCountUpdated;

    /// <summary>A stage was cleared for the first time.</summary>
    public event Action<string>? OnFirstClearRecorded;

    /// <summary>Pays and shows what a run has brought, won or lost; the player leaves from there.</summary>
    public Action<bool, IReadOnlyList<RewardVO>>? ShowResult { get; set; }

    /// <summary>Always that of the present profile.</summary>
    public ChallengeSaveData SaveData => PlayerCtrl.I.playerModel.challengeData;

    public void Init(ChallengeConfigDatabase configDatabase)
    {
        bool isNew = _configDatabase == null;
        _configDatabase = configDatabase;
        CheckAndResetDaily();
        if (!isNew) return;
        GameEvent.listen(GameEventType.BEFORE_SAVE, _ => CheckAndResetDaily());
        GameEvent.listen(GameEventType.LOGIN, _ => CheckAndResetDaily());
        GameEvent.listen(GameEventType.AFTER_LOAD_SAVE, _ =>
        {
            _checked = default;
            CheckAndResetDaily();
        });
    }

    public ChallengeConfigDatabase? GetConfigDatabase() => _configDatabase;

    public int GetStageCount() => _configDatabase?.GetStageCount() ?? 0;

    /// <summary>The stage of the present run, or of the last one.</summary>
    public ChallengeStageConfig? GetStageConfig() => _stageConfig;

    public ChallengeStageConfig? GetStageConfig(string stageId) => _configDatabase?.GetStageConfig(stageId);

    public ChallengeRunData? GetcurrentRunData() => _runData;

    public int GetDailyRemainingCount(string stageId)
    {
        CheckAndResetDaily();
        return SaveData.GetStageRemainingCount(stageId);
    }

    public bool CanChallenge(string stageId) => GetDailyRemainingCount(stageId) > 0;

    /// <summary>Takes one of today's attempts at the stage; false when none is left.</summary>
    public bool UseChallengeCount()
    {
        if (_stageConfig is not { stageId: { } stageId } || !CanChallenge(stageId)) return false;
        SaveData.UseStageCount(stageId);
        OnChallengeCountUpdated?.Invoke(stageId, SaveData.GetStageRemainingCount(stageId));
        return true;
    }

    /// <summary>Whether clearing the stage now would be the first time.</summary>
    public bool IsFirstClear(string stageId) => SaveData.IsFirstClear(stageId);

    public void RecordFirstClear(string stageId)
    {
        if (!IsFirstClear(stageId)) return;
        SaveData.RecordFirstClear(stageId);
        OnFirstClearRecorded?.Invoke(stageId);
    }

    /// <summary>What the run has earned. Asking notes a first clear, so ask once for each result.</summary>
    public List<RewardVO>? GetCurrentRewards(bool isClear)
    {
        if (_stageConfig is not { } stage) return null;
        if (!isClear) return ConvertRewards(stage.failRewards);
        if (!IsFirstClear(stage.stageId)) return ConvertRewards(stage.clearRewards);
        RecordFirstClear(stage.stageId);
        return ConvertRewards(stage.firstClearRewards);
    }

    public static List<RewardVO> ConvertRewards(List<MissionRewardItem> items) => items.ConvertAll(static item => item.ToReward());

    /// <summary>Begins a run; false, and nothing happens, when the fighter, the stage or its map is not there.</summary>
    public bool LoadAndStart(string stageId, string? fighterId)
    {
        GlobalModel model = GlobalModel.I;
        if (fighterId == null || !model.fighterModel.IsExistFighter(fighterId) || GetStageConfig(stageId) is not { } stage) return false;
        _stageConfig = stage;
        if (string.IsNullOrEmpty(stage.mapId)) return Refuse("ChallengeModeCtrl: mapId is empty!");
        if (!model.mapModel.IsExistMap(stage.mapId)) return Refuse("ChallengeModeCtrl: mapParam is empty!");
        FighterBaseParam fighter = model.fighterModel.GetFighterParam(fighterId);
        MapBaseParam map = model.mapModel.GetMapParam(stage.mapId);
        GlobalUI.I!.transUI.transOutAndEmptyScene(TransType.DARK, 1, () => ChallengeLoading.Run(stage, fighter, map).Report("Loading the challenge"));
        return true;
    }

    /// <summary>A new run, whose assets are there: the next fight is played by its rules.</summary>
    public void Begin(ChallengeStageConfig stage, FighterAssetParam fighter, MapBaseParam map)
    {
        _stageConfig = stage;
        _runData = new ChallengeRunData(new ChallengeStageData(stage) { mapParam = map }, new ChallengePlayerData(fighter, stage.fixedFighterId == fighter.id));
        GameRunModel.I.gameMode = GameConst.GameMode.CUSTOM;
    }

    private static bool Refuse(string reason)
    {
        Log.Error(reason);
        return false;
    }

    /// <summary>
    /// On a new day all attempts are back. Each day is looked at once, before an attempt is used in it:
    /// the profile's last save may still be of yesterday when today's first one is written.
    /// </summary>
    private void CheckAndResetDaily()
    {
        PlayerModel profile = PlayerCtrl.I.playerModel;
        DateTime today = GameHost.I.Clock.LocalNow.Date;
        if (_checked == (profile, today)) return;
        _checked = (profile, today);
        if (profile.otherSave.saveTime.Date < today) profile.challengeData.ResetDaily();
    }
}
