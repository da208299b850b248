using Yearlight.Modes.Challenge.Waves;

namespace Yearlight.Modes.Challenge;

/// <summary>The run that is being played, or was played last.</summary>
public sealed class ChallengeRunData(ChallengeStageData stageData, ChallengePlayerData playerData)
{
    public ChallengeStageData stageData { get; } = stageData;
    public ChallengePlayerData playerData { get; } = playerData;

    /// <summary>The player has got up again once.</summary>
    public bool hasReviveUsed { get; set; }

    public void ClearBuffs() => playerData.ClearAllBuffs();
}
