namespace Yearlight.Data.Effects;

/// <summary>The effect that goes with a picture effect.</summary>
public sealed class VolumeEffectDefineVO
{
    public VolumeEffectType type { get; set; }
    public EffectParam? param { get; set; }
}
