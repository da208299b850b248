using System.Diagnostics;

namespace Yearlight.Benchmarks;

/// <summary>Times a loop after warming it up, and counts what it allocates.</summary>
internal static class Measure
{
    /// <summary>Prints and answers the nanoseconds of one turn, the best of several rounds.</summary>
    public static double Loop(string name, int turns, Action<int> loop)
    {
        const int rounds = 20;
        for (int i = 0; i < rounds; i++)
        {
            loop(turns);
            Thread.Sleep(10);                  // lets the runtime finish its optimised code
        }

        double best = double.MaxValue;
        long allocated = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < rounds; i++)
        {
            long start = Stopwatch.GetTimestamp();
            loop(turns);
            best = Math.Min(best, Stopwatch.GetElapsedTime(start).TotalNanoseconds / turns);
        }

        allocated = GC.GetAllocatedBytesForCurrentThread() - allocated;
        Console.WriteLine($"{name,-44} {best,12:N2} ns {allocated / rounds / (double)turns,10:N3} bytes");
        return best;
    }
}
