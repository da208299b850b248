namespace Yearlight.Data.Challenge;

/// <summary>Reinforcements: the same enemies again and again, from one interval after the wave has begun.</summary>
public sealed class WaveRepeatConfig
{
    public WaveRepeatType repeatType { get; set; } = WaveRepeatType.BY_TIME;
    public float holdTime { get; set; } = 5;
    public int maxRepeat { get; set; } = 3;

    /// <summary>The fighter whose life keeps <see cref="WaveRepeatType.BY_ENEMY"/> going.</summary>
    public string? byEnemyId { get; set; }

    /// <summary>Seconds between two batches.</summary>
    public float repeatInterval { get; set; } = 5;

    public List<EnemySpawnConfig> enemies { get; set => field = value ?? []; } = [];

    /// <summary>So many of its own may live at the same time; 0 sets no limit.</summary>
    public int maxAliveEnemyCount { get; set; }
}
