using Yearlight.Battle.Effects.Data;

namespace Yearlight.Fighters.Events.Model;

/// <summary>A change of the stage's light.</summary>
public sealed class LightEffectSetVO
{
    public LightEffectType type { get; set; }
    public float time { get; set; }
}
