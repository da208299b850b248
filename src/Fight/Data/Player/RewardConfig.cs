using System.Text.Json.Serialization;

namespace Yearlight.Data.Player;

/// <summary>One thing that may be offered, and how much of it.</summary>
public sealed class RewardConfig
{
    public RewardType reward { get; set; }
    public int minCount { get; set; } = 1;
    public int maxCount { get; set; } = 1;

    /// <summary>How likely it is among the others.</summary>
    public float rate { get; set; } = 0.5f;

    /// <summary>Rolled for the present offer.</summary>
    [JsonIgnore]
    public int currentCount { get; private init; }

    /// <summary>The same with a new amount.</summary>
    public RewardConfig Roll() => new()
    {
        reward = reward,
        minCount = minCount,
        maxCount = maxCount,
        rate = rate,
        currentCount = ListUtils.Random.Next(minCount, maxCount + 1),
    };
}
