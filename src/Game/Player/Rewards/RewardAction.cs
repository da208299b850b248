using Yearlight.App.Kit.Dialogs;
using Yearlight.Data.Player;
using Yearlight.Player.Ads;
using Yearlight.Player.Ads.Analytics;

namespace Yearlight.Player.Rewards;

/// <summary>Rewards that the player can have at any time for a video.</summary>
public static class RewardAction
{
    public static void WatchAdToAddExp(bool needConfirm) =>
        Watch(needConfirm, AdsCDTag.ADD_EXP, 1, "立即获得1000-3000经验值？(需看广告)", AnalyticsEvent.AD_VIDEO_EXP,
            static () => new RewardVO(RewardType.Exp, Random.Shared.Next(1000, 3000)));

    public static void WatchAdToAddGhost(bool needConfirm) =>
        Watch(needConfirm, AdsCDTag.ADD_GHOST, 1, "立即获得500-1500战魂？(需看广告)", AnalyticsEvent.AD_VIDEO_GHOST,
            static () => new RewardVO(RewardType.Ghost, Random.Shared.Next(500, 1500)));

    public static void WatchAddTryTicket(bool needConfirm) =>
        Watch(needConfirm, AdsCDTag.ADD_TICKET, 3, "立即获得1张试玩券？(需看广告)", AnalyticsEvent.AD_VIDEO_TRY_TICKET,
            static () => new RewardVO(RewardType.TryTicket, 1));

    private static void Watch(bool needConfirm, AdsCDTag tag, float restMinutes, string question, string eventId, Func<RewardVO> reward)
    {
        if (!AdsCDUtils.isOK(tag, isShowAlert: true)) return;
        if (needConfirm) DialogManager.I?.Confirm(question, Play);
        else Play();

        void Play() => RewardedVideo.Play(eventId, () =>
        {
            RewardCtrl.I.GetReward(reward());
            AdsCDUtils.setCD(tag, restMinutes);
        });
    }
}
