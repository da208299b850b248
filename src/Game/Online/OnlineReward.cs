using Yearlight.Data.Player;
using Yearlight.Player;
using Yearlight.Player.Activities.OnlineBuffs;
using Yearlight.Player.Profile;
using Yearlight.Player.Rewards;
using Yearlight.Player.Saves;

namespace Yearlight.Online;

/// <summary>What an online match leaves in the player's profile.</summary>
internal static class OnlineReward
{
    private const float GhostShare = 0.4f;

    public static void Book(bool isWin)
    {
        PlayerStatisticsVO statistics = PlayerCtrl.I.playerModel.statistics;
        statistics.onlineCount++;
        if (isWin) statistics.onlineStatistics.winCount++;
        else statistics.onlineStatistics.loseCount++;
        GameSaver.SavePlayerData();
    }

    public static void fightEndReward(bool isWin)
    {
        int amount = isWin ? Random.Shared.Next(200, 400) : Random.Shared.Next(100, 200);
        OLRewardService day = OLRewardService.Instance;
        int ghost = day.GetTmpGhostRate() * (int)(amount * GhostShare);
        List<RewardVO> rewards = [new(RewardType.Exp, amount * day.GetTmpExpRate())];
        if (ghost > 0) rewards.Add(new RewardVO(RewardType.Ghost, ghost));
        RewardCtrl.I.GetReward(rewards);
    }
}
