using System.Collections;
using Yearlight.Platform.Objects;

namespace Yearlight.Platform.Loop;

/// <summary>Steps that run over several frames. It ends with its owner.</summary>
public sealed class Routine
{
    private readonly Stack<IEnumerator> _steps = [];
    private readonly SceneObject? _owner;
    private object? _waitsFor;

    internal Routine(SceneObject? owner, IEnumerator steps)
    {
        _owner = owner;
        _steps.Push(steps);
    }

    public bool IsDone { get; private set; }

    public void Stop() => IsDone = true;

    /// <summary>Goes on until the next wait that is not over.</summary>
    internal void Advance(Clock clock)
    {
        if (_owner is { Exists: false }) IsDone = true;
        while (!IsDone && IsReady(clock))
        {
            if (!MoveOn()) continue;
            if (_waitsFor is IEnumerator nested)
            {
                _waitsFor = null;
                _steps.Push(nested);
                continue;
            }
            if (_waitsFor is null) return;                      // a frame passes
        }
    }

    private bool IsReady(Clock clock) => _waitsFor switch
    {
        Wait wait => wait.IsOver(clock),
        Routine other => other.IsDone,
        _ => true,
    };

    private bool MoveOn()
    {
        IEnumerator steps = _steps.Peek();
        if (steps.MoveNext())
        {
            _waitsFor = steps.Current;
            return true;
        }
        _waitsFor = null;
        _steps.Pop();
        if (_steps.Count == 0) IsDone = true;
        return false;
    }
}
