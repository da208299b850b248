using Yearlight.App.Kit.Pages;
using Yearlight.Data.Player;

namespace Yearlight.Ui.Activities.Gifts;

/// <summary>One of several gifts of which the player takes one.</summary>
public sealed class RewardChooseItem : GiftCard
{
    public RewardChooseItem(RewardVO reward) : base(reward.rewardType.Icon(), reward.rewardType.Name())
    {
        textAmount.Content = "x" + reward.rewardValue;
        AddToBody(new Image("choice-lit")).At(30, 176, Width - 60, 36);
        AddToBody(new Text("领取", "label", "ink", 0.5f)).At(Width / 2, 194);
    }
}
