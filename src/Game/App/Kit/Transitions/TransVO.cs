using Yearlight.Platform.Tweening;

namespace Yearlight.App.Kit.Transitions;

/// <summary>One covering or uncovering of the screen.</summary>
public sealed class TransVO
{
    public TransType type { get; set; }
    public float duration { get; set; } = 1;
    public float delay { get; set; }

    /// <summary>Runs at the end; not when another transition takes over.</summary>
    public Action? callback { get; set; }

    public Ease ease { get; set; }
}
