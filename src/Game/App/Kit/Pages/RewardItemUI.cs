using Yearlight.Data.Player;


namespace Yearlight.App.Kit.Pages;

/// <summary>One reward: what kind, how much of it.</summary>
public sealed class RewardItemUI : UiNode
{
    private static readonly Dictionary<RewardType, (string Icon, string Name)> Kinds = new()
    {
        [RewardType.Exp] = ("icon-exp", "经验"),
        [RewardType.Ghost] = ("icon-ghost", "战魂"),
        [RewardType.Fighter] = ("icon-fighter", "人物"),
        [RewardType.TryTicket] = ("icon-ticket", "试玩券"),
        [RewardType.Assist] = ("icon-assist", "辅助"),
        [RewardType.OlEnergy] = ("icon-energy", "体力"),
        [RewardType.Map] = ("icon-stage", "地图"),
    };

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
        _icon.IsShown = Kinds.TryGetValue(reward.rewardType, out (string Icon, string Name) kind);
        if (_icon.IsShown) _icon.Show(kind.Icon);
        nameText.Content = GetRewardTypeName(reward.rewardType);
        if (reward.TryGetAmount(out int amount)) amountText.Content = amount > 0 ? $"x{amount}" : reward.rewardValue!;
    }

    /// <summary>The piece of the theme that stands for a kind of reward.</summary>
    public static string GetRewardIcon(RewardType type) => Kinds[type].Icon;

    public static string GetRewardTypeName(RewardType type) => Kinds.TryGetValue(type, out (string Icon, string Name) kind) ? kind.Name : "";
}
