using Yearlight.App.Kit.Dialogs;
using Yearlight.App.Kit.Focus;

namespace Yearlight.App.Results;

/// <summary>Offers a reward again, several times as large, for a video. It pays once.</summary>
/// <param name="pay">Gives an amount of the reward to the player.</param>
/// <param name="save">Keeps what a video has paid.</param>
public sealed class MissionRewardBtn(Action<int> pay, Action save) : FocusBtnImg("", "", "s", icon: "video")
{
    private int baseReward;

    public int plus { get; init; } = 3;

    public int rewardVal => baseReward * plus;

    public bool isRewarded { get; private set; }

    /// <summary>Whether there are videos at all.</summary>
    public static bool IsOffered => Videos?.IsActive() == true;

    private static IRewardVideos? Videos => GameHost.I.Find<IRewardVideos>();

    public void SetBaseReward(int reward)
    {
        baseReward = reward;
        isRewarded = false;
        InputEnabled = true;
        SetData(new FocusBtnData($"再得 {rewardVal}", ""));
    }

    /// <summary>Pays the plain reward to who has not watched; true when it did. The caller saves.</summary>
    public bool RewardBasic()
    {
        if (isRewarded || baseReward <= 0) return false;
        isRewarded = true;
        pay(baseReward);
        return true;
    }

    public override void CallSelect()
    {
        base.CallSelect();
        doGetReward();
    }

    private void doGetReward()
    {
        if (!isRewarded && !IsGone) Videos?.ShowRewardVideo(OnVideo);
    }

    private bool IsGone => !Exists;

    /// <summary>The answer may come when the screen is gone: then nobody is left to be paid.</summary>
    private void OnVideo(bool earned)
    {
        if (isRewarded || IsGone) return;
        if (!earned)
        {
            DialogManager.I?.Confirm("加载广告失败，是否重试？", doGetReward);
            return;
        }
        isRewarded = true;
        InputEnabled = false;
        Face.Label.Content = "已领取";
        pay(rewardVal);
        save();
    }
}
