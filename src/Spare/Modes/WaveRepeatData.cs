using Yearlight.Data.Challenge;

namespace Yearlight.Spare.Modes;

/// <summary>Reinforcements counted in another way.</summary>
public sealed class WaveRepeatData(WaveRepeatConfig config)
{
    public WaveRepeatConfig config { get; } = config;
    public int currentRepeatCount { get; set; }
    public float holdTimer { get; set; } = config.holdTime;
    public List<string> aliveEnemyIds { get; } = [];
    public bool isActive { get; set; }

    public bool IsCompleted => currentRepeatCount >= config.maxRepeat;
}
