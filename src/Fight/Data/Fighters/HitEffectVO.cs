using Yearlight.Data.Effects;

namespace Yearlight.Data.Fighters;

/// <summary>What a hit shows beside its usual effect.</summary>
public struct HitEffectVO
{
    /// <summary>An extra effect where the hit lands.</summary>
    public EffectParam? effectParam;

    /// <summary>Seconds of slow motion.</summary>
    public float slowDown;

    /// <summary>Seconds for which the camera looks at the defender.</summary>
    public float focusTarget;
}
