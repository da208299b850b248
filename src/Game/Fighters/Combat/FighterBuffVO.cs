using Yearlight.Battle.Effects.Data;
using Yearlight.Fighters.Data;

namespace Yearlight.Fighters.Combat;

/// <summary>A timed or lasting change of a fighter. What its parameter means depends on its type.</summary>
public sealed class FighterBuffVO
{
    public FighterBuffVO(BuffType type, object? param, Fix64 hold)
    {
        this.type = type;
        this.param = param;
        this.hold = hold;
    }

    public FighterBuffVO(BuffType type, Fix64 hold) : this(type, null, hold) { }

    /// <summary>A lasting buff.</summary>
    public FighterBuffVO(BuffType type, object? param = null) : this(type, param, Fix64.Zero) => holdForever = true;

    public BuffType type { get; }

    public object? param { get; }

    /// <summary>Seconds left.</summary>
    public Fix64 hold { get; set; }

    public bool holdForever { get; }

    /// <summary>What a buff of the kind CUSTOM shows.</summary>
    public EffectParam? customEffect { get; set; }

    /// <summary>The parameter when it is of this kind, else nothing.</summary>
    public T? GetParam<T>() => param is T value ? value : default;

    /// <summary>The parameter as a number, however data wrote it; 0 when it is none.</summary>
    public Fix64 GetNumber() => param switch
    {
        int whole => new Fix64(whole),
        float broken => new Fix64(broken),
        Fix64 exact => exact,
        _ => Fix64.Zero,
    };
}
