using Yearlight.Data.Effects;
using Yearlight.Engine;

namespace Yearlight.Battle.Effects;

/// <summary>Tells when a hit or guard effect repeats at the same spot. It counts in running logic frames and in fixed-point numbers.</summary>
/// <param name="gap">Seconds for which a spot is taken.</param>
internal sealed class EffectThrottle(float gap)
{
    private readonly Fix64 _gap = (Fix64)gap;

    /// <summary>Square of the distance at which two effects are at different spots.</summary>
    private static readonly Fix64 MinEffectDistance = Fix64.One;

    private readonly List<EffecRuntInfo> _played = new(64);

    /// <summary>Whether the effect comes too often. If not, its spot is taken from now on.</summary>
    public bool EffectTooOften(EffectRunType runType, EffectParam param, Vector3 position)
    {
        if (runType is not (EffectRunType.HIT or EffectRunType.DEFENSE)) return false;
        Fix64Vector2 spot = new(position.X, position.Y);
        foreach (EffecRuntInfo played in _played)
            if (played.RunType == runType && played.Param == param && IsNear(played.Position, spot)) return true;
        _played.Add(new EffecRuntInfo(runType, param, spot, _gap));
        return false;
    }

    /// <summary>One running logic frame.</summary>
    public void Render()
    {
        int kept = 0;
        for (int i = 0; i < _played.Count; i++)
        {
            EffecRuntInfo played = _played[i];
            Fix64 left = played.Time - GameUtils.fixDeltaTime;
            if (left > Fix64.Zero) _played[kept++] = played with { Time = left };
        }
        _played.RemoveRange(kept, _played.Count - kept);
    }

    public void Clear() => _played.Clear();

    private static bool IsNear(Fix64Vector2 one, Fix64Vector2 other)
    {
        Fix64Vector2 way = one - other;
        return Fix64Vector2.Dot(way, way) < MinEffectDistance;
    }

    private readonly record struct EffecRuntInfo(EffectRunType RunType, EffectParam Param, Fix64Vector2 Position, Fix64 Time);
}
