using Yearlight.Data.Effects;
using Yearlight.Data.Events;
using Yearlight.Data.Fighters;

namespace Yearlight.Fighters.Combat;

/// <summary>A timed or lasting change of a fighter. What its parameter means depends on its type.</summary>
public readonly struct FighterBuffVO
{
    public FighterBuffVO(BuffType type, BuffParam param, Fix64 hold)
    {
        this.type = type;
        this.param = param;
        this.hold = hold;
    }

    public FighterBuffVO(BuffType type, Fix64 hold) : this(type, default, hold) { }

    /// <summary>A lasting buff.</summary>
    public FighterBuffVO(BuffType type, BuffParam param = default) : this(type, param, Fix64.Zero) => holdForever = true;

    public BuffType type { get; }

    public BuffParam param { get; }

    /// <summary>Seconds left.</summary>
    public Fix64 hold { get; init; }

    public bool holdForever { get; }

    /// <summary>What a buff of the kind CUSTOM shows.</summary>
    public EffectParam? customEffect { get; init; }

    /// <summary>The parameter when it is of this kind, else nothing.</summary>
    public T? GetParam<T>() => param.Value is T value ? value : default;

    public Fix64 GetNumber() => param.Number;
}
