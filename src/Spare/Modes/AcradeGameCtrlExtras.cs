using Yearlight.App.Kit;
using Yearlight.App.Kit.Dialogs;
using Yearlight.Battle.Scenes;
using Yearlight.Engine.Run;
using Yearlight.Modes.Arcade;
using Yearlight.Player.Ads;
using Yearlight.Player.Ads.Analytics;

namespace Yearlight.Spare.Modes;

/// <summary>Another way on after a lost arcade mission: the same one again for a video, or back to the menu.</summary>
public static class AcradeGameCtrlExtras
{
    extension(AcradeGameCtrl)
    {
        public static void showContinueAd() =>
            DialogManager.I?.Confirm("是否继续？(需看广告)", AcradeGameCtrl.doShowContinueAd, AcradeGameCtrl.giveUpShowContinueAd);

        public static void doShowContinueAd() =>
            RewardedVideo.Play(AnalyticsEvent.AD_VIDEO_ACRADE_CONTINUE, static () => GlobalCtrl.I.LoadScene(SceneNames.Selection), AcradeGameCtrl.giveUpShowContinueAd);

        public static void giveUpShowContinueAd() => MainMenu.Return();

        /// <summary>What the run does without asking.</summary>
        public static void playerLoseNew() => AcradeGameCtrl.playerLose();
    }
}
