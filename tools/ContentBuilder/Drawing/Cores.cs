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

    /// <summary>For work that needs so much memory that a small machine can't do as many at once as it has cores.</summary>
    public static void ForEach<T>(IEnumerable<T> items, long bytesEach, Action<T> work) => Parallel.ForEach(items, new ParallelOptions
    {
        TaskScheduler = Options.TaskScheduler,
        MaxDegreeOfParallelism = (int)Math.Clamp(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes / bytesEach, 1, Environment.ProcessorCount),
    }, work);

    /// <summary>Makes something of every item and keeps the order.</summary>
    public static TResult[] Map<T, TResult>(IReadOnlyList<T> items, Func<T, TResult> make)
    {
        var results = new TResult[items.Count];
        For(0, items.Count, i => results[i] = make(items[i]));
        return results;
    }
}
