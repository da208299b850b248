using System.Globalization;
using Yearlight.App.Kit.Dialogs;
using Yearlight.Data.Player;
using Yearlight.Player.Ads;
using Yearlight.Player.Ads.Analytics;
using Yearlight.Player.Profile;
using Yearlight.Player.Rewards;

namespace Yearlight.Player.Activities.Idle;

/// <summary>A small gift that is ready each time some minutes have passed: the player takes one of several, or all for a video.</summary>
public sealed class HookRewardService
{
    /// <summary>The dialog that offers the rewards.</summary>
    public const string ChoiceDialog = "hookReward";

    private HookRewardService() { }

    public static HookRewardService I => GameHost.I.Own(static () => new HookRewardService());

    public HookRewardModel configModel { get; set; } = new();

    /// <summary>What is offered. It stays until the player has taken something.</summary>
    public List<RewardConfig> currentSelection { get; private set; } = [];

    private static OtherSaveVO Saved => PlayerCtrl.I.playerModel.otherSave;

    private TimeSpan Left
    {
        get
        {
            Saved.ForgetFuture();               // the clock may have been put back
            return Saved.lastHookRewardTime + TimeSpan.FromMinutes(configModel.cooldownMinutes) - GameHost.I.Clock.LocalNow;
        }
    }

    public bool CanClaimReward() => Left <= TimeSpan.Zero;

    public string GetCooldownText() => CanClaimReward() ? "可领取" : Left.ToString(@"mm\:ss", CultureInfo.InvariantCulture);

    /// <summary>Offers the rewards; before their time for a video.</summary>
    public void TryChooseReward()
    {
        if (CanClaimReward()) Offer();
        else DialogManager.I?.Confirm("奖励尚未冷却，是否要立即领取奖励？", () => RewardedVideo.Play(AnalyticsEvent.AD_VIDEO_HOOK_REWARD, SkipWait));
    }

    /// <summary>Makes a new offer.</summary>
    public IReadOnlyList<RewardConfig> GetAvailableRewards()
    {
        currentSelection = [];
        for (int i = 0; i < configModel.chooseCount; i++)
            if (WeightedDraw.Pick(configModel.rewardConfigs, static option => option.rate) is { } drawn) currentSelection.Add(drawn.Roll());
        return currentSelection;
    }

    /// <summary>Takes one of the offer, and the wait begins again.</summary>
    public void ChooseReward(RewardConfig reward)
    {
        if (currentSelection.Contains(reward)) Take([reward]);
    }

    /// <summary>Takes all of the offer for a video.</summary>
    /// <param name="onTaken">The video has paid.</param>
    public void ChooseRewardAll(Action? onTaken = null) => RewardedVideo.Play(AnalyticsEvent.AD_VIDEO_HOOK_REWARD, () =>
    {
        if (currentSelection.Count > 0) Take(currentSelection);
        onTaken?.Invoke();
    });

    /// <summary>What the video has paid for stays ready, also when the player does not choose now.</summary>
    private void SkipWait()
    {
        Saved.lastHookRewardTime = default;
        Offer();
    }

    private void Offer()
    {
        if (currentSelection.Count == 0) GetAvailableRewards();
        DialogManager.I?.ShowDialog(ChoiceDialog);
    }

    /// <summary>The time is set first, so that the save after the reward holds it.</summary>
    private void Take(List<RewardConfig> taken)
    {
        currentSelection = [];
        Saved.lastHookRewardTime = GameHost.I.Clock.LocalNow;
        RewardCtrl.I.GetReward(taken.ConvertAll(static option => new RewardVO(option.reward, option.currentCount)));
    }
}
