using System.Globalization;

namespace Yearlight.Data.Player;

/// <summary>One thing won: an amount of something, or the id of a fighter, an assist or a stage.</summary>
public sealed class RewardVO
{
    public RewardVO() { }

    public RewardVO(RewardType type, string value) => (rewardType, rewardValue) = (type, value);

    public RewardVO(RewardType type, int amount) : this(type, amount.ToString(CultureInfo.InvariantCulture)) { }

    public RewardType rewardType { get; set; }
    public string? rewardValue { get; set; }

    /// <summary>The amount; 0 when there is none.</summary>
    public int rewardValueInt => TryGetAmount(out int amount) ? amount : 0;

    public bool TryGetAmount(out int amount) => int.TryParse(rewardValue, NumberStyles.Integer, CultureInfo.InvariantCulture, out amount);
}
