namespace Yearlight.Data.Player;

/// <summary>One level: how many watched videos lead to it, and what it pays every day.</summary>
public sealed class VIPLevelConfig
{
    public int level { get; set; } = 1;
    public string levelName { get; set; } = "";
    public int requiredAdCount { get; set; } = 10;
    public List<MissionRewardItem> dailyRewards { get; set; } = [];

    /// <summary>A piece of the theme.</summary>
    public string levelIcon { get; set; } = "";

    public Colour levelBorderColor { get; set; } = Colour.White;
}
