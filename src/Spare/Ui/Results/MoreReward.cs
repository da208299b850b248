using Yearlight.App.Kit.Dialogs;
using Yearlight.Modes.Arcade;
using Yearlight.Player;
using Yearlight.Player.Ads;
using Yearlight.Player.Ads.Analytics;
using Yearlight.Player.Saves;

namespace Yearlight.Spare.Ui.Results;

/// <summary>
/// The earlier way to more after a mission: one video pays ghost and experience once more, with luck nearly twice, and the run goes on by itself.
/// The result screen has a button for each instead.
/// </summary>
/// <param name="showAgain">Shows the figures, which have grown.</param>
/// <param name="doContinueGame">The next mission.</param>
public sealed class MoreReward(WinnerScoreVO score, Action showAgain, Action doContinueGame) : UiNode
{
    private const float RestBeforeNext = 2;

    public Random Dice { get; init; } = Random.Shared;

    public void getMoreReward() => RewardedVideo.PlayOnce(AnalyticsEvent.AD_VIDEO_ACRADE_REWARD, OnPaid,
        () => DialogManager.I?.Confirm("获取奖励失败，是否重试？", getMoreReward));

    private void OnPaid()
    {
        PlayerCtrl.I.AddExp(Dice.Next(score.exp, Math.Max(score.exp + 1, score.exp * 2)));
        PlayerCtrl.I.AddGhost(Dice.Next(score.ghost, Math.Max(score.ghost + 1, score.ghost * 2)));
        GameSaver.SavePlayerData();
        showAgain();
        Delay(RestBeforeNext, doContinueGame);
    }
}
