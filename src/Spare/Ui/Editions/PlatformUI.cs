using Yearlight.Online;
using Yearlight.Player.Ads.Analytics;

namespace Yearlight.Spare.Ui.Editions;

/// <summary>Takes a piece of the interface away in the editions that go without it.</summary>
public static class PlatformUI
{
    extension<T>(T piece) where T : UiNode
    {
        /// <param name="OLWanDisable">It needs rooms on servers.</param>
        /// <param name="ChannelsDisable">Ways to the player on which it is not shown.</param>
        public T OnlyWhere(bool WindowsDisable = false, bool WebGLDisable = false, bool OLWanDisable = false, params AnalyticsChannel[] ChannelsDisable)
        {
            if (WindowsDisable || WebGLDisable || (OLWanDisable && !OLManager.IsEnableOLWlan) || ChannelsDisable.Contains(AnalyticsService.I.GetChannel()))
                piece.ActiveSelf = false;
            return piece;
        }
    }
}
