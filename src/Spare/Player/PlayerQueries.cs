using Yearlight.Data.Player;
using Yearlight.Player.Activities.Missions;
using Yearlight.Player.Activities.Vip;
using Yearlight.Player.Ads;
using Yearlight.Player.Profile;

namespace Yearlight.Spare.Player;

/// <summary>Short questions that no screen of the game asks.</summary>
public static class PlayerQueries
{
    extension(PlayerModel player)
    {
        /// <summary>The total experience at which a level ends.</summary>
        public long getNextExp(int lv) => LevelCurve.EndOf(lv);
    }

    extension(LockMapSetting setting)
    {
        public List<string> getLockMapIds() => setting.lockMaps.ConvertAll(static map => map.mapId);
    }

    extension(DailyMissionService missions)
    {
        public int GetMissionProgress(string taskId) => missions.GetMission(taskId)?.currentProgress ?? 0;

        public MissionStatus GetMissionStatus(string taskId) => missions.GetMission(taskId)?.status ?? MissionStatus.InProgress;

        /// <summary>How much of the day's full score is reached: 0 to 100.</summary>
        public int GetProgressPercentage() => Math.Clamp(missions.TotalScore, 0, 100);
    }

    extension(VIPService vip)
    {
        public VIPLevelConfig? GetLevelData(int level) => vip.AllLevels.FirstOrDefault(row => row.level == level);

        public List<VIPLevelConfig> GetUnlockedLevelData() => [.. vip.AllLevels.Where(row => row.level <= vip.CurrentLevel)];

        public List<VIPLevelConfig> GetLockedLevelData() => [.. vip.AllLevels.Where(row => row.level > vip.CurrentLevel)];

        /// <summary>Hears of every rise from now on, with what it brings; a fall is none.</summary>
        public void OnLevelUp(Action<VIPLevelUpInfo> listener)
        {
            int before = vip.CurrentLevel;
            vip.OnLevelUpdated += level =>
            {
                bool isHigher = level > before;
                before = level;
                if (isHigher) listener(new VIPLevelUpInfo(level, vip.GetLevelData(level)?.levelName, vip.GetLevelData(level)?.dailyRewards));
            };
        }
    }

    /// <summary>Waits for the next ad of a kind, whoever shows it.</summary>
    extension(AdsListener ads)
    {
        public void Listen(AdEvents.InitCallBack callback) => ads.initCallBack = callback;

        public void Listen(AdEvents.RewardVideoCallBack callback) => ads.rewardVideoCallBack = callback;

        public void Listen(AdEvents.OpenScreenCallBack callback) => ads.openScreenCallBack = callback;

        public void Listen(AdEvents.InterstitialCallBack callback) => ads.interstitialCallBack = callback;
    }
}
