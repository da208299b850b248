using System.Collections;
using Yearlight.Platform.Objects;

namespace Yearlight.Platform.Loop;

/// <summary>Runs routines on the game's thread, once a display frame, in the order they were started.</summary>
public sealed class RoutineRunner(Clock clock)
{
    private readonly List<Routine> _running = [];

    /// <summary>Starts a routine that ends with its owner; without owner it belongs to the process. Its first segment runs at once.</summary>
    public Routine Start(SceneObject? owner, IEnumerator steps)
    {
        Routine routine = new(owner, steps);
        Advance(routine);
        if (!routine.IsDone) _running.Add(routine);
        return routine;
    }

    /// <summary>Calls once after some seconds of display time.</summary>
    public Routine Delay(SceneObject? owner, double seconds, Action call) => Start(owner, Delayed(seconds, call));

    internal void RunDue()
    {
        int count = _running.Count;
        for (int i = 0; i < count; i++) Advance(_running[i]);
        _running.RemoveAll(static routine => routine.IsDone);
    }

    private static IEnumerator Delayed(double seconds, Action call)
    {
        yield return Wait.Seconds(seconds);
        call();
    }

    private void Advance(Routine routine)
    {
        try
        {
            routine.Advance(clock);
        }
        catch (Exception failure)
        {
            routine.Stop();
            Log.Error($"A routine failed and has ended: {failure}");
        }
    }
}
