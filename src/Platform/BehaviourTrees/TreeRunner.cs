using Yearlight.Platform.Objects;

namespace Yearlight.Platform.BehaviourTrees;

/// <summary>Ticks a behaviour tree once in each display frame. A finished tree begins again in the next one.</summary>
public sealed class TreeRunner : Component
{
    public TreeTask? Root { get; set; }

    protected internal override void Enabled() => Root?.Reset();

    protected internal override void DisplayFrame() => Root?.Tick();
}
