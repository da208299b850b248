using Yearlight.Data.Player;
using Yearlight.Player.Rewards;

namespace Yearlight.Player.Activities.Missions;

/// <summary>Five missions a day, each with a reward and a score, and a prize for the full score.</summary>
public sealed class DailyMissionService
{
    public const int DAILY_MISSION_COUNT = 5, MAX_SCORE = 100;

    private const string Name = nameof(DailyMissionService);

    private readonly JsonState<DailyMissionSaveData> _store = new("DailyMissionData", Name);
    private TaskLibraryConfig? taskLibraryConfig;
    private MaxScoreRewardConfig? maxScoreRewardConfig;
    private DailyMissionSaveData? saveData;

    private DailyMissionService() { }

    /// <summary>Another day has begun.</summary>
    public event Action? OnMissionsRefreshed;

    public event Action? OnProgressUpdated;

    public event Action<int>? OnScoreUpdated;

    /// <summary>The full score is reached, or its prize taken.</summary>
    public event Action? OnMaxRewardClaimed;

    public static DailyMissionService I => GameHost.I.Own(static () => new DailyMissionService());

    /// <summary>None before the service has its tables.</summary>
    public IReadOnlyList<DailyMissionData>? Missions => saveData?.missions;

    public int TotalScore => saveData?.totalScore ?? 0;

    public bool MaxRewardClaimed => saveData?.maxRewardClaimed == true;

    public bool CanClaimMaxReward => saveData is { totalScore: >= MAX_SCORE, maxRewardClaimed: false };

    /// <summary>Something lies ready to be taken.</summary>
    public bool HasReward => CanClaimMaxReward || saveData?.missions.Exists(static mission => mission.status == MissionStatus.CanClaim) == true;

    public void Init(TaskLibraryConfig config, MaxScoreRewardConfig maxReward)
    {
        (taskLibraryConfig, maxScoreRewardConfig) = (config, maxReward);
        saveData = _store.Load();
        CheckAndRefreshIfNeeded();
    }

    /// <summary>Gives the player new missions when another day has begun.</summary>
    public void CheckAndRefreshIfNeeded()
    {
        if (taskLibraryConfig != null && (saveData == null || Day.IsOver(saveData.lastRefreshDate))) RefreshMissions(taskLibraryConfig);
    }

    /// <param name="isClear">A whole run was cleared; asked for by missions of the arcade.</param>
    public void OnGameModeCompleted(GameModeType mode, bool isClear)
    {
        CheckAndRefreshIfNeeded();
        Advance(mission => mission.gameMode == GameModeType.ANY || (mission.gameMode == mode && (mode != GameModeType.ARCADE_ANY || isClear)));
    }

    /// <summary>Advances only what asks for a cleared run: the fight that cleared it counts once.</summary>
    public void OnRunCleared() => Advance(GameModeType.ARCADE_ANY);

    public void OnAdWatched() => Advance(GameModeType.WATCH_AD);

    public void UpdateMissionProgress(string taskId, int delta)
    {
        if (GetMission(taskId) is not { status: MissionStatus.InProgress } mission) return;
        mission.currentProgress = Math.Min(mission.currentProgress + delta, mission.targetCount);
        if (mission.currentProgress == mission.targetCount) mission.status = MissionStatus.CanClaim;
        Save();
        OnProgressUpdated?.Invoke();
    }

    /// <summary>Pays a finished mission, once: it is marked before the reward is saved, so that no end of the program pays it again.</summary>
    public bool ClaimMissionReward(string taskId)
    {
        if (saveData == null || GetMission(taskId) is not { status: MissionStatus.CanClaim } mission) return false;
        int added = Math.Min(mission.score, MAX_SCORE - saveData.totalScore);
        if (added > 0)
        {
            saveData.totalScore += added;
            OnScoreUpdated?.Invoke(saveData.totalScore);
        }
        mission.status = MissionStatus.Claimed;
        Save();
        Pay(mission.rewards);
        if (saveData.totalScore >= MAX_SCORE) OnMaxRewardClaimed?.Invoke();
        return true;
    }

    /// <summary>Pays the prize for the full score, once a day.</summary>
    public bool ClaimMaxReward()
    {
        if (!CanClaimMaxReward) return false;
        saveData!.maxRewardClaimed = true;
        Save();
        Pay(maxScoreRewardConfig?.rewards ?? []);
        OnMaxRewardClaimed?.Invoke();
        return true;
    }

    public DailyMissionData? GetMission(string taskId) => saveData?.missions.Find(mission => mission.taskId == taskId);

    private static void Pay(List<MissionRewardItem> rewards)
    {
        if (rewards.Count > 0) RewardCtrl.I.GetReward(rewards.ConvertAll(static reward => reward.ToReward()));
    }

    private void Advance(GameModeType mode)
    {
        CheckAndRefreshIfNeeded();
        Advance(mission => mission.gameMode == mode);
    }

    private void Advance(Func<DailyMissionData, bool> isMeant)
    {
        foreach (string id in (saveData?.missions ?? []).Where(isMeant).Select(static mission => mission.taskId).ToList()) UpdateMissionProgress(id, 1);
    }

    private void Save() => _store.Save(saveData!);

    /// <summary>First what every day asks for, then others by the draw.</summary>
    private void RefreshMissions(TaskLibraryConfig library)
    {
        List<DailyMissionConfig> chosen = [.. library.taskConfigs.Where(static task => task.isFixed).Take(DAILY_MISSION_COUNT)];
        List<DailyMissionConfig> others = library.taskConfigs.FindAll(static task => !task.isFixed);
        while (chosen.Count < DAILY_MISSION_COUNT && WeightedDraw.Pick(others, static task => task.randomWeight) is { } drawn)
        {
            others.Remove(drawn);
            chosen.Add(drawn);
        }
        if (chosen.Count < DAILY_MISSION_COUNT) Log.Warning($"{Name}: Not enough tasks to fill {DAILY_MISSION_COUNT} missions!");
        saveData = new DailyMissionSaveData { lastRefreshDate = Day.TodayText, missions = chosen.ConvertAll(static task => task.ToDailyMissionData()) };
        Save();
        OnMissionsRefreshed?.Invoke();
    }
}
