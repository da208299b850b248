namespace Yearlight.Data.Challenge;

public sealed class WaveConfig
{
    public int waveIndex { get; set; }

    /// <summary>Seconds from this wave's beginning to that of the next one.</summary>
    public float spawnDelay { get; set; } = ChallengeModeConst.WAVE_SPAWN_DELAY;

    /// <summary>Music that comes on with the wave; without one the last goes on.</summary>
    public string? bgmId { get; set; }

    public List<EnemySpawnConfig> enemies { get; set => field = value ?? []; } = [];
    public List<WaveRepeatConfig> repeats { get; set => field = value ?? []; } = [];
}
