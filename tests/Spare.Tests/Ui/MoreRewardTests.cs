using Yearlight.Modes.Arcade;
using Yearlight.Platform.Headless;
using Yearlight.Platform.Ui;
using Yearlight.Player;
using Yearlight.Player.Ads;
using Yearlight.Spare.Ui.Results;

namespace Yearlight.Spare.Ui;

public sealed class MoreRewardTests
{
    [Fact]
    public void One_video_pays_both_rewards_again_and_the_run_goes_on()
    {
        using HeadlessGame game = new();
        PlayerServices.Install(game.Host);
        game.Host.Provide<IRewardVideos>(new PayingVideos());
        PlayerCtrl.I.ResetSaveData();
        int shown = 0, next = 0;
        MoreReward reward = new(new WinnerScoreVO { baseScore = 1000 }, () => shown++, () => next++);
        Canvas.Show(reward);
        reward.getMoreReward();
        Assert.InRange(PlayerCtrl.I.playerModel.ghost, 50, 99);
        Assert.InRange(PlayerCtrl.I.playerModel.exp, 100, 199);
        game.RunUntil(() => next > 0, 3);
        Assert.Equal((1, 1), (shown, next));
    }

    private sealed class PayingVideos : IRewardVideos
    {
        public void Show(Action<bool> onEnd) => onEnd(true);
    }
}
