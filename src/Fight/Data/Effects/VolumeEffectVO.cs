namespace Yearlight.Data.Effects;

/// <summary>A request for one picture effect. Its times count only when <see cref="overrideTime"/> is set.</summary>
public struct VolumeEffectVO(VolumeEffectType volumeEffectType, VolumeEffectStrengh volumeEffectStrengh, VolumeLayer layer)
{
    public VolumeEffectType volumeEffectType = volumeEffectType;
    public VolumeEffectStrengh volumeEffectStrengh = volumeEffectStrengh;
    public VolumeLayer layer = layer;
    public bool overrideTime;
    public float inTime = -1;
    public float outTime = -1;
    public float holdTime = -1;

    /// <summary>Where in the world it starts.</summary>
    public Vector2 position;
    public bool ingoreTimescale;
    public int priority;
}
