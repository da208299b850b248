using Yearlight.Data.Player;

namespace Yearlight.App.Results;

/// <summary>What a won game pays in ghost or in experience, and the button that pays more of it.</summary>
public sealed class RewardCard : UiNode
{
    /// <param name="isPaid">The button pays on top of it.</param>
    public RewardCard(RewardType type, int reward, bool isPaid = true)
    {
        Size = new(216, MissionRewardBtn.IsOffered ? 168 : 78);
        Button = new MissionRewardBtn(type, isPaid);
        Button.SetBaseReward(reward);
        Add(new Image("card").Filling());
        Add(new Image(type == RewardType.Ghost ? "icon-ghost" : "icon-exp").At(20, 14, 48, 48));
        Add(new Text(type == RewardType.Ghost ? "获得战魂" : "获得经验", "label", "mist").At(78, 28));
        Add(new Text($"{reward}", "heading", "white").At(76, 56));
        if (MissionRewardBtn.IsOffered) Add(new Text($"看灯影 x{Button.plus}", "tag", "lamp").At(26, 90));
        Add(Button.At(10, 108, 194, 40)).Hidden(!MissionRewardBtn.IsOffered);
    }

    public MissionRewardBtn Button { get; }
}
