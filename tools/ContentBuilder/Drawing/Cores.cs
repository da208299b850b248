using System.Collections.Concurrent;

namespace Yearlight.ContentBuilder.Drawing;

/// <summary>Spreads work over all cores. Loops inside loops share them, so that no more work is begun than there are cores.</summary>
public static class Cores
{
    private static readonly ParallelOptions Options = new()
    {
        TaskScheduler = new ConcurrentExclusiveSchedulerPair(TaskScheduler.Default, Environment.ProcessorCount).ConcurrentScheduler,
    };

    public static void For(int from, int to, Action<int> work) => Parallel.For(from, to, Options, work);

    public static void ForEach<T>(IEnumerable<T> items, Action<T> work) => Parallel.ForEach(items, Options, work);

    /// <summary>For work that needs much memory and has loops inside that keep the other cores busy.</summary>
    public static void ForEach<T>(IEnumerable<T> items, int atOnce, Action<T> work) =>
        Parallel.ForEach(Partitioner.Create(items, EnumerablePartitionerOptions.NoBuffering),
            new ParallelOptions { TaskScheduler = Options.TaskScheduler, MaxDegreeOfParallelism = atOnce }, work);

    /// <summary>Makes something of every item and keeps the order.</summary>
    public static TResult[] Map<T, TResult>(IReadOnlyList<T> items, Func<T, TResult> make)
    {
        var results = new TResult[items.Count];
        For(0, items.Count, i => results[i] = make(items[i]));
        return results;
    }
}
