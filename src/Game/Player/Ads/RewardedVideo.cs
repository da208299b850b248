using Yearlight.App.Kit.Dialogs;

namespace Yearlight.Player.Ads;

/// <summary>What follows a video that pays: the reward and its count, or the question whether to try again.</summary>
public static class RewardedVideo
{
    /// <param name="eventId">What the paid video is counted as.</param>
    /// <param name="onGiveUp">The video did not pay, and the player does not want to try again.</param>
    public static void Play(string eventId, Action onPaid, Action? onGiveUp = null) => PlayOnce(eventId, onPaid,
        () => DialogManager.I?.Confirm("加载广告失败，是否重试？", () => Play(eventId, onPaid, onGiveUp), onGiveUp));

    /// <summary>The same without another try.</summary>
    public static void PlayOnce(string? eventId, Action onPaid, Action onFail)
    {
        if (GameHost.I.Find<IRewardVideos>() is { } videos) videos.Show(End);
        else End(false);

        void End(bool paid)
        {
            if (!paid)
            {
                onFail();
                return;
            }
            onPaid();
            if (!string.IsNullOrEmpty(eventId)) GameHost.I.Find<IAnalytics>()?.OnEvent(eventId);
        }
    }
}
