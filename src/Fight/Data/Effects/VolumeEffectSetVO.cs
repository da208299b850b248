namespace Yearlight.Data.Effects;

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

    /// <summary>Asks for this effect.</summary>
    /// <param name="place">Where in the world it starts.</param>
    /// <param name="priority">Of several effects the highest is shown.</param>
    public VolumeEffectVO Request(Vector3 place, int priority)
    {
        VolumeEffectVO request = new(type, strengh, layer) { position = new Vector2(place.X, place.Y), priority = priority };
        if (!customTime) return request;
        (request.overrideTime, request.inTime, request.outTime, request.holdTime) = (true, inTime, outTime, holdTime);
        request.ingoreTimescale = ingoreTimeScale;
        return request;
    }
}
