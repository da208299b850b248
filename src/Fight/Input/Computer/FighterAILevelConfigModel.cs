using static Yearlight.Data.Fighters.fighterAIConst;

namespace Yearlight.Input.Computer;

/// <summary>The levels of the computer opponent.</summary>
public sealed class FighterAILevelConfigModel
{
    public List<FighterAILevelConfig> configs { get; set; } = [];

    /// <summary>A copy of the level's entry; without one, an entry with the usual values.</summary>
    public FighterAILevelConfig getConfig(AILevel level) =>
        configs.Find(config => config.AILevel == level) is { } config ? config with { } : new FighterAILevelConfig { AILevel = level };
}
