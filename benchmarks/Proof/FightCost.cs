using System.Diagnostics;
using Yearlight.Battle;

namespace Yearlight.Benchmarks.Proof;

/// <summary>What the logic frames of a fight cost in which players steer.</summary>
/// <param name="Microseconds">Of each frame.</param>
/// <param name="Bytes">Of garbage, the thoughts of computer players included.</param>
public sealed record FightCost(double[] Microseconds, long Bytes)
{
    /// <summary>
    /// Plays fights with nobody looking into them. A frame that ends a round makes what shows its end: its garbage does not count.
    /// The runtime makes some of its own whenever code runs for the first time, so play the same fights once before.
    /// </summary>
    public static FightCost Measure(FightOptions options)
    {
        double[] times = new double[options.Frames];
        long bytes = 0, last = 0, before = 0;
        using ProofGame play = new(options, new FrameCounter());
        for (int frame = 0; frame < times.Length;)
        {
            long start = Stopwatch.GetTimestamp();
            RenderStatus status = play.Step();
            double microseconds = Stopwatch.GetElapsedTime(start).TotalMicroseconds;
            play.Pause();
            long now = GC.GetAllocatedBytesForCurrentThread();
            bool isRunning = status == RenderStatus.RUNNING;
            if (isRunning) (times[frame++], bytes) = (microseconds, bytes + last);
            (last, before) = (isRunning ? now - before : 0, now);
        }
        return new FightCost(times, bytes);
    }
}
