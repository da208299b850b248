using Yearlight.Fighters;

namespace Yearlight.Battle.Effects;

/// <summary>How one effect is to be played.</summary>
public readonly record struct EffectProps(Vector3 pos)
{
    public int direct { get; init; } = 1;

    public bool sound { get; init; } = true;

    public IGameSprite? target { get; init; }

    /// <summary>Seconds; -1 takes the definition's own time.</summary>
    public float holdTime { get; init; } = -1;
}
