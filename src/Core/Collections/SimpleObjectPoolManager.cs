using Yearlight.Platform;

namespace Yearlight.Core.Collections;

/// <summary>Every record pool, so that the end of a fight can empty them all.</summary>
public static class SimpleObjectPoolManager
{
    private static readonly SlotOrderedSet<ISimpleObjectPool> AllPoolSet = new();

    /// <summary>Writes what the pools do into the log.</summary>
    public static bool LogEnable { get; set; }

    public static void Register(ISimpleObjectPool pool)
    {
        AllPoolSet.Add(pool);
        PrintLog(pool, () => "Register !");
    }

    public static void ReleaseAll()
    {
        foreach (ISimpleObjectPool pool in AllPoolSet)
            pool.Release();
    }

    /// <summary>The text is only asked for when the trace is on.</summary>
    public static void PrintLog(ISimpleObjectPool pool, Func<string> message)
    {
        if (LogEnable) Log.Info($"SimpleObjectPoolManager : {pool.GetType().Name} : {message()}");
    }
}
