using Yearlight.Data.Challenge;

namespace Yearlight.Modes.Challenge.Waves;

/// <summary>A wave in the run that is played.</summary>
public sealed class WaveRunningData(WaveConfig config)
{
    public WaveConfig config { get; } = config;
    public int waveIndex { get; } = config.waveIndex;
    public float spawnTimer { get; set; }
    public bool isSpawned { get; set; }
    public bool isCleared { get; set; }
    public WaveStatus status { get; set; }

    public void Clear() => (isSpawned, isCleared, status) = (false, false, WaveStatus.Waiting);
}
