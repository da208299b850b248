using System.Collections;
using Yearlight.Engine.Run;
using Yearlight.Online;
using Yearlight.Online.Rooms;
using Yearlight.Platform.Loop;
using Yearlight.Player;
using Yearlight.Player.Ads;
using Yearlight.Player.Ads.Analytics;
using Yearlight.Ui.Online;

namespace Yearlight.Spare.Online.Rooms;

/// <summary>More that the screen of a room can do.</summary>
public static class OLRoomStageUIExtras
{
    private const float Rest = 2;
    private const int FirstMatches = 3, PercentForEachMatch = 20, MostPercent = 85;

    extension(OLRoomStageUI screen)
    {
        /// <summary>Uses up energy, to see what follows.</summary>
        public void testCostEnergy()
        {
            OLRoomBaseCtrl? control = (OLRoomBaseCtrl?)screen.OLRoomHostCtrl ?? screen.OLRoomClientCtrl;
            if (control?.checkEnergy() == true) control.costEnergy();
        }

        /// <summary>Now and then an ad after a fight on a room server, but not for newcomers.</summary>
        public IEnumerator showAd()
        {
            if (OLManager.OLMode != OLMode.WAN) yield break;
            yield return null;
            yield return Wait.Seconds(Rest);
            int played = GameRunModel.I.OLParam.playTimes;
            if (PlayerCtrl.I.playerModel.statistics.onlineCount < FirstMatches || played < 1) yield break;
            if (AdsUtils.WillShowAutoAd(Math.Min(PercentForEachMatch * played, MostPercent), 0))
            {
                AdsService.I.ShowRewardVideo(static result => Count(result.IsEarned, AnalyticsEvent.AD_VIDEO_OL_ROOM));
                yield break;
            }
            AdsListener.I?.interstitialCallBack = static result => Count(result.success, AnalyticsEvent.AD_INTER_OL_ROOM);
            AdsService.I.ShowInterstitial();
        }
    }

    private static void Count(bool isShown, string eventId)
    {
        if (isShown) GameHost.I.Find<IAnalytics>()?.OnEvent(eventId);
    }
}
