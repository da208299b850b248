using Yearlight.Data.Challenge;

namespace Yearlight.Modes.Challenge.Waves;

/// <summary>Who of a wave is still to come.</summary>
public sealed class EnemySpawnQueue
{
    private readonly Queue<EnemySpawnConfig> _queue = [];

    public int Count => _queue.Count;

    public bool IsEmpty => _queue.Count == 0;

    public void EnqueueConfigs(IEnumerable<EnemySpawnConfig> entries)
    {
        foreach (EnemySpawnConfig entry in entries) _queue.Enqueue(entry);
    }

    /// <summary>Nothing when nobody is left.</summary>
    public EnemySpawnConfig? Dequeue() => _queue.TryDequeue(out EnemySpawnConfig? entry) ? entry : null;
}
