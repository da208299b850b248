using Yearlight.App.Kit.Dialogs;
using Yearlight.App.Kit.Pages;
using Yearlight.Data.Player;
using Yearlight.Player.Rewards;

namespace Yearlight.Player.Activities.Vip;

/// <summary>Whoever watches videos rises in level, and each level pays something every day.</summary>
public sealed class VIPService
{
    private readonly JsonState<VIPSaveData> _store = new("VIPData", nameof(VIPService));
    private VIPLevelLibraryConfig levelLibraryConfig = new();
    private VIPSaveData saveData = new();

    private VIPService() { }

    public event Action<int>? OnLevelUpdated;

    public event Action<int>? OnAdCountUpdated;

    public event Action? OnDailyRewardClaimed;

    public static VIPService I => GameHost.I.Own(static () => new VIPService());

    public int TotalAdWatchCount => saveData.totalAdWatchCount;

    /// <summary>0 for a common player.</summary>
    public int CurrentLevel => saveData.currentLevel;

    public bool DailyRewardClaimed => saveData.dailyRewardClaimed;

    public bool CanClaimDailyReward => CurrentLevel > 0 && !DailyRewardClaimed;

    public bool IsMaxLevel => levelLibraryConfig.levelConfigs is [.., var last] && CurrentLevel >= last.level;

    public IReadOnlyList<VIPLevelConfig> AllLevels => levelLibraryConfig.levelConfigs;

    public void Init(VIPLevelLibraryConfig config)
    {
        levelLibraryConfig = config;
        saveData = _store.Load();
        CheckAndRefreshIfNeeded();
    }

    /// <summary>Another day pays again.</summary>
    public void CheckAndRefreshIfNeeded()
    {
        if (!Day.IsOver(saveData.lastClaimDate)) return;
        (saveData.dailyRewardClaimed, saveData.lastClaimDate) = (false, Day.TodayText);
        _store.Save(saveData);
    }

    /// <summary>Counts a video that has paid.</summary>
    public void OnAdWatched()
    {
        int before = CurrentLevel;
        saveData.currentLevel = CalculateLevel(++saveData.totalAdWatchCount);
        if (CurrentLevel != before) OnLevelUpdated?.Invoke(CurrentLevel);
        if (CurrentLevel > before) TellLevelUp();
        _store.Save(saveData);
        OnAdCountUpdated?.Invoke(TotalAdWatchCount);
    }

    /// <summary>Pays what the level brings today, once: that is noted before the reward is saved.</summary>
    public bool ClaimDailyReward()
    {
        if (!CanClaimDailyReward || GetCurrentLevelData() is not { } level) return false;
        (saveData.dailyRewardClaimed, saveData.lastClaimDate) = (true, Day.TodayText);
        _store.Save(saveData);
        if (level.dailyRewards.Count > 0) RewardCtrl.I.GetReward(level.dailyRewards.ConvertAll(static reward => reward.ToReward()));
        OnDailyRewardClaimed?.Invoke();
        return true;
    }

    public VIPLevelConfig? GetCurrentLevelData() => levelLibraryConfig.GetLevelConfig(CurrentLevel);

    /// <summary>How many videos lead to the next level; 0 when there is none.</summary>
    public int GetNextLevelRequiredCount() => levelLibraryConfig.GetLevelConfig(CurrentLevel + 1)?.requiredAdCount ?? 0;

    /// <summary>How much of the way from this level to the next is done: 0 to 1.</summary>
    public float GetProgressPercentage()
    {
        if (GetCurrentLevelData() is not { } level) return 0;
        int from = level.requiredAdCount, to = GetNextLevelRequiredCount();
        return from >= to ? 1 : Math.Clamp((TotalAdWatchCount - from) / (float)(to - from), 0, 1);
    }

    private int CalculateLevel(int adCount) =>
        levelLibraryConfig.levelConfigs.TakeWhile(row => row.requiredAdCount <= adCount).LastOrDefault()?.level ?? 0;

    private void TellLevelUp()
    {
        List<MissionRewardItem> rewards = GetCurrentLevelData()?.dailyRewards ?? [];
        string lines = string.Join('\n', rewards.Select(static reward => $"{reward.rewardType.Name()} x{reward.amount}"));
        DialogManager.I?.Alert($"恭喜升级至广告VIP{CurrentLevel}级", lines.Length > 0 ? "解锁每日专属奖励：\n" + lines : "", null);
    }
}
