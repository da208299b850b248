using Yearlight.Modes.Sequences;
using Yearlight.Platform.Loop;

namespace Yearlight.Spare.Modes;

/// <summary>Runs the start of a challenge, or another sequence, and tells how far it has come.</summary>
public sealed class TimedSequence(StepSequence sequence)
{
    /// <summary>Seconds that such a sequence takes, about.</summary>
    private const float _duration = 3;

    private float _timer;

    public bool IsFinished { get; private set; }

    /// <summary>0 to 1.</summary>
    public float Progress => IsFinished ? 1 : Math.Clamp(_timer / _duration, 0, 1);

    /// <summary>One logic frame; true when the sequence is over.</summary>
    public bool Render()
    {
        _timer += Clock.FixedDelta;
        return IsFinished = sequence.render();
    }
}
