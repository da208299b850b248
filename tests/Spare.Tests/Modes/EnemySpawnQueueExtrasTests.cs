using Yearlight.Data.Challenge;
using Yearlight.Modes.Challenge.Waves;
using Yearlight.Spare.Modes;

namespace Yearlight.Modes;

public sealed class EnemySpawnQueueExtrasTests
{
    [Fact]
    public void A_queue_takes_waves_and_reinforcements_in_their_order()
    {
        EnemySpawnQueue queue = new();
        EnemySpawnConfig wolf = new(), bear = new();
        bool isReady = false;
        queue.PreloadAll([wolf], onComplete: ready => isReady = ready);
        queue.ReEnqueue(new WaveRepeatConfig { enemies = [bear] });
        Assert.True(isReady);
        Assert.Same(wolf, queue.Dequeue());
        queue.Clear();
        Assert.True(queue.IsEmpty);
    }
}
