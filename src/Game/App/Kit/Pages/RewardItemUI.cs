using Yearlight.Data.Player;

namespace Yearlight.App.Kit.Pages;

/// <summary>One reward: what kind, how much of it.</summary>
public sealed class RewardItemUI : UiNode
{
    private readonly Image _icon = new("icon-ghost");
    private readonly Text amountText = new("", "label", "white"), nameText = new("", "tag", "mist");

    public RewardItemUI()
    {
        Size = new(130, 66);
        Add(new Image("well").Filling());
        Add(_icon.At(12, 14, 38, 38));
        Add(nameText).At(56, 20);
        Add(amountText).At(56, 44);
    }

    public RewardItemUI(RewardVO reward) : this() => Init(reward);

    /// <summary>An id is no amount, and shows none.</summary>
    public void Init(RewardVO reward)
    {
        _icon.Show(reward.rewardType.Icon());
        nameText.Content = reward.rewardType.ShortName();
        if (reward.TryGetAmount(out int amount)) amountText.Content = amount > 0 ? $"x{amount}" : reward.rewardValue!;
    }
}
