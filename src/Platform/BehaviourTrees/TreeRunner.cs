using Yearlight.Platform.Loop;
using Yearlight.Platform.Objects;

namespace Yearlight.Platform.BehaviourTrees;

/// <summary>
/// Ticks a behaviour tree at a pace of its own: no screen makes it think faster or slower. A finished tree begins again with the next tick.
/// </summary>
public sealed class TreeRunner : Component
{
    /// <summary>Seconds from one tick to the next.</summary>
    public const float TickDelta = Clock.FixedDelta / TicksPerStep;

    private const int TicksPerStep = 2;

    public TreeTask? Root { get; set; }

    protected internal override void Enabled() => Root?.Reset();

    protected internal override void FixedStep()
    {
        for (int tick = 0; tick < TicksPerStep; tick++) Root?.Tick();
    }
}
