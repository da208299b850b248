using Yearlight.App.Kit.Focus;
using Yearlight.Data.Player;
using Yearlight.Player.Ads;
using Yearlight.Player.Ads.Analytics;
using Yearlight.Player.Rewards;

namespace Yearlight.App.Results;

/// <summary>Offers a reward several times as large for a video. It pays once.</summary>
/// <param name="isMore">The plain reward is paid already, and this one comes on top of it; else it comes in its place.</param>
public sealed class MissionRewardBtn(RewardType rewardType, bool isMore) : FocusBtnImg("", "", "s", icon: "video")
{
    private int baseReward;

    /// <summary>A video has paid, and there is nothing more to press here.</summary>
    public event Action? Rewarded;

    public int plus { get; init; } = 3;

    public int rewardVal => baseReward * plus;

    public bool isRewarded { get; private set; }

    /// <summary>Whether there are videos at all.</summary>
    public static bool IsOffered => GameHost.I.Find<IRewardVideos>() != null;

    public void SetBaseReward(int reward)
    {
        baseReward = reward;
        isRewarded = false;
        Interactable = true;
        SetData(new FocusBtnData($"{(isMore ? "再得" : "可得")} {rewardVal}", ""));
    }

    /// <summary>Pays the plain reward to who has not watched; true when it did. The caller saves.</summary>
    public bool RewardBasic()
    {
        if (isRewarded || baseReward <= 0) return false;
        Pay(baseReward, save: false);
        return true;
    }

    public override void CallSelect()
    {
        base.CallSelect();
        if (!isRewarded) RewardedVideo.Play(AnalyticsEvent.AD_VIDEO_ACRADE_REWARD, OnPaid);
    }

    /// <summary>A second video that was asked for meanwhile pays nothing.</summary>
    private void OnPaid()
    {
        if (isRewarded) return;
        Pay(rewardVal, save: true);
        if (!Exists) return;
        Interactable = false;
        Face.Label.Content = "已领取";
        Rewarded?.Invoke();
    }

    private void Pay(int amount, bool save)
    {
        isRewarded = true;
        RewardCtrl.I.GetReward(new RewardVO(rewardType, amount), new RewardOptions { showCommonAlert = false, saveOnSucc = save });
    }
}
