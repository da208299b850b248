namespace Yearlight.Data.Challenge;

/// <summary>A buff that may be offered.</summary>
public sealed class BuffConfig
{
    public ChallengeBuffType buffType { get; set; }
    public string buffName { get; set; } = "";
    public string description { get; set; } = "";
    public float baseValue { get; set; } = 0.2f;

    /// <summary>Seconds; 0 lasts for the whole run.</summary>
    public float duration { get; set; }

    public float probability { get; set; } = 1;
    public Picture? icon { get; set; }
}
