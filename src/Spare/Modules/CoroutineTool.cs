using System.Collections;

namespace Yearlight.Spare.Modules;

/// <summary>Starts a routine that lets one display frame pass.</summary>
public sealed class CoroutineTool : OrvoSingletom<CoroutineTool>
{
    public void Coroutine() => GameHost.I.Routines.Start(Owner, ICoroutine());

    private static IEnumerator ICoroutine()
    {
        yield return null;
    }
}
