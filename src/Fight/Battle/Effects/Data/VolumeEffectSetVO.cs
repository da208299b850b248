namespace Yearlight.Battle.Effects.Data;

/// <summary>A choice of a picture effect; its own times count only when <see cref="customTime"/> is set.</summary>
public sealed class VolumeEffectSetVO
{
    public VolumeEffectType type { get; set; }
    public VolumeEffectStrengh strengh { get; set; }
    public VolumeLayer layer { get; set; }
    public bool customTime { get; set; }
    public float inTime { get; set; } = 0.1f;
    public float outTime { get; set; } = 0.1f;
    public float holdTime { get; set; }
    public bool ingoreTimeScale { get; set; }
}
