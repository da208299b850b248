using Yearlight.Player.Activities.Idle;

namespace Yearlight.Ui.Activities.Gifts;

/// <summary>Counts down to the next gift, then gives it.</summary>
public sealed class RewardBtnUI : GiftCard
{
    private readonly Image _choice;
    private readonly Text timerText;
    private string _shown = "";

    public RewardBtnUI() : base("icon-clock", "漂流物")
    {
        textAmount.Content = "每半小时一份";
        _choice = AddToBody(new Image("choice")).At(30, 176, Width - 60, 36);
        timerText = AddToBody(new Text("", "label", "ink", 0.5f)).At(Width / 2, 194);
    }

    /// <summary>Before its time the button does nothing.</summary>
    public override void CallSelect()
    {
        if (!HookRewardService.I.CanClaimReward()) return;
        base.CallSelect();
        HookRewardService.I.TryChooseReward();
    }

    protected override void DisplayFrame()
    {
        bool isReady = HookRewardService.I.CanClaimReward();
        string text = isReady ? "领取奖励" : HookRewardService.I.GetCooldownText();
        if (text == _shown) return;
        timerText.Content = _shown = text;
        timerText.Colour = Theme.Current.Colour(isReady ? "ink" : "mist");
        _choice.Show(isReady ? "choice-lit" : "choice");
    }
}
