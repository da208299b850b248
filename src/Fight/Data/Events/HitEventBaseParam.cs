using Yearlight.Data.Effects;
using Yearlight.Data.Fighters;

namespace Yearlight.Data.Events;

/// <summary>A hit as the data describes it.</summary>
public abstract class HitEventBaseParam : BaseEventParam
{
    public HitType hitType { get; set; }
    public HurtType hurtType { get; set; } = HurtType.Hurt;
    public float hurtTime { get; set; } = 0.3f;

    /// <summary>Least seconds between two strikes on one target.</summary>
    public float hitGap { get; set; } = 0.05f;

    public int power { get; set; }

    /// <summary>Push given to the target, x in the attacker's facing.</summary>
    public Vector2 hitVector { get; set; }

    public int maxHits { get; set; } = 1;
    public HitAdvanceOptions HitAdvanceOptions { get; set; } = HitAdvanceOptions.CheckDirect;

    /// <summary>This and the two below count only with <see cref="Events.HitAdvanceOptions.CustomEffect"/>.</summary>
    public EffectParam? hitEffect { get; set; }
    public float slowDown { get; set; }
    public float focusTarget { get; set; }

    public bool customHitEffect => HitAdvanceOptions.HasFlag(HitAdvanceOptions.CustomEffect);
}
