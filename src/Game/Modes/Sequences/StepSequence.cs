using Yearlight.Platform.Loop;

namespace Yearlight.Modes.Sequences;

/// <summary>
/// Steps that run one after the other. Each call does exactly one thing: wait, fetch the next step, or run it.
/// A step that answers false runs again in the next frame.
/// </summary>
public abstract class StepSequence
{
    private readonly Queue<Func<bool>> _stepList = [];
    private Func<bool>? _curStep;

    /// <summary>Seconds to wait before the next step is fetched.</summary>
    protected float _delay { get; set; }

    /// <summary>Steps wait in the time of the fixed steps: a frozen fight does not hold them up.</summary>
    protected virtual float StepSeconds => Clock.FixedDelta;

    /// <summary>One logic frame; true when the sequence is over.</summary>
    public virtual bool render()
    {
        if (_delay > 0) _delay -= StepSeconds;
        else if (_curStep == null) return !_stepList.TryDequeue(out _curStep);
        else if (_curStep()) _curStep = null;
        return false;
    }

    protected void SetSteps(params ReadOnlySpan<Func<bool>> steps)
    {
        ClearSteps();
        SetNextSteps(steps);
    }

    /// <summary>Replaces what is still to come; the step that runs, or waits, ends first.</summary>
    protected void SetNextSteps(params ReadOnlySpan<Func<bool>> steps)
    {
        _stepList.Clear();
        foreach (Func<bool> step in steps) _stepList.Enqueue(step);
    }

    protected void ClearSteps()
    {
        _stepList.Clear();
        _curStep = null;
        _delay = 0;
    }

    /// <summary>A step that is done as soon as it has run.</summary>
    protected static Func<bool> Do(Action work) => () =>
    {
        work();
        return true;
    };
}
