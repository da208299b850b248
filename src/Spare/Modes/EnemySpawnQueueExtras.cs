using Yearlight.Data.Challenge;
using Yearlight.Modes.Challenge.Waves;

namespace Yearlight.Spare.Modes;

/// <summary>More that a queue of enemies can do.</summary>
public static class EnemySpawnQueueExtras
{
    extension(EnemySpawnQueue queue)
    {
        /// <summary>Queues a wave and says at once that it is ready: its fighters were loaded before the run.</summary>
        public void PreloadAll(IEnumerable<EnemySpawnConfig> entries, Action<float>? onProgress = null, Action<bool>? onComplete = null)
        {
            queue.EnqueueConfigs(entries);
            onProgress?.Invoke(1);
            onComplete?.Invoke(true);
        }

        /// <summary>A batch of reinforcements, one after the other.</summary>
        public void ReEnqueue(WaveRepeatConfig repeat) => queue.EnqueueConfigs(repeat.enemies);

        public void Clear()
        {
            while (queue.Dequeue() != null) { }
        }
    }
}
