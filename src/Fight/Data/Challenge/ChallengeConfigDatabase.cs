namespace Yearlight.Data.Challenge;

/// <summary>All challenges, in the order of the menu.</summary>
public sealed class ChallengeConfigDatabase
{
    public List<ChallengeStageConfig> stageConfigs { get; set => field = value ?? []; } = [];

    /// <summary>For tools: no challenge offers buffs.</summary>
    public BuffConfigLibrary? buffConfigLibrary { get; set; }

    public int GetStageCount() => stageConfigs.Count;

    /// <summary>The first one with this id.</summary>
    public ChallengeStageConfig? GetStageConfig(string? stageId) => stageConfigs.Find(stage => stage.stageId == stageId);
}
