using Yearlight.Battle;

namespace Yearlight.Benchmarks.Proof;

/// <summary>A machine that gets its logic frames ten at a time, and then computes them all at once.</summary>
internal sealed class LateFrames
{
    private const int Together = 10;

    private int _steps, _ready;

    /// <summary>Asked before each frame: whether the next one is still on its way.</summary>
    public bool IsWaiting
    {
        get
        {
            if (_ready > 0) return false;
            if (++_steps < Together) return true;
            (_steps, _ready) = (0, Together);
            return false;
        }
    }

    public RenderStatus TakeOne() => --_ready > 0 ? RenderStatus.RUNNING_IMMEDIATE : RenderStatus.RUNNING;
}
