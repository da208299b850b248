using Yearlight.Data.Effects;

namespace Yearlight.Data.Events;

/// <summary>A change of the stage's light.</summary>
public sealed class LightEffectSetVO
{
    public LightEffectType type { get; set; }
    public float time { get; set; }
}
