using Yearlight.Data.Effects;

namespace Yearlight.Data.Events;

/// <summary>The trail that a fighter leaves behind.</summary>
public sealed class TailEffectSetVO
{
    public CustomChecker enable { get; set; }

    /// <summary>Without it the fighter's own colour and look.</summary>
    public bool setColor { get; set; }
    public Colour color { get; set; }
    public ShadowTailType type { get; set; }
}
