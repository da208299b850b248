using System.Collections;
using Yearlight.Platform.Loop;

namespace Yearlight.Spare.Online.Runtime;

/// <summary>Routines by name, for the whole run of the program. One that starts under a name that is taken replaces the other.</summary>
public sealed class CoroutineManager : OrvoSingletom<CoroutineManager>
{
    private readonly Dictionary<string, Routine> _runningCoroutines = [];

    /// <summary>Asking for the manager has made it; this says so.</summary>
    public void Initalize() => Log.Info("CoroutineManager Initalize");

    public void StartManagedCoroutine(string coroutineId, IEnumerator routine)
    {
        Log.Info("CoroutineManager.Start " + coroutineId);
        Forget(coroutineId);
        Routine started = GameHost.I.Routines.Start(Owner, routine);
        if (!started.IsDone) _runningCoroutines[coroutineId] = started;
    }

    public void StopManagedCoroutine(string coroutineId)
    {
        Log.Info("CoroutineManager.Stop " + coroutineId);
        Forget(coroutineId);
    }

    public void StopAllManagedCoroutines()
    {
        foreach (string id in _runningCoroutines.Keys.ToArray()) Forget(id);
    }

    private void Forget(string id)
    {
        if (_runningCoroutines.Remove(id, out Routine? running)) running.Stop();
    }
}
