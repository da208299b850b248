using Yearlight.Data.Challenge;

namespace Yearlight.Modes.Challenge.Waves;

/// <summary>Reinforcements that are under way.</summary>
public sealed class RepeatEntry(WaveRepeatConfig config)
{
    public WaveRepeatConfig Config { get; } = config;
    public int RepeatCount { get; set; }

    /// <summary>Seconds until the next batch.</summary>
    public float RepeatInterval { get; set; } = config.repeatInterval;

    public float HoldTimer { get; set; } = config.holdTime;
    public List<string> AliveEnemyIds { get; } = [];
    public bool IsCompleted { get; set; }

    /// <summary>As many as allowed are alive.</summary>
    public bool IsFull => Config.maxAliveEnemyCount > 0 && AliveEnemyIds.Count >= Config.maxAliveEnemyCount;

    public void ResetInterval() => RepeatInterval = Config.repeatInterval;
}
