using Yearlight.Data.Fighters;

namespace Yearlight.Data.Events;

/// <summary>What a buff is told beyond its type: a number, a text or a kind of steel body.</summary>
public readonly struct BuffParam
{
    private static readonly object Lite = SteelBodyType.Lite, Heavy = SteelBodyType.Heavy;

    private readonly object? _written;
    private readonly Fix64? _exact;

    private BuffParam(object? written, Fix64? exact = null) => (_written, _exact) = (written, exact);

    public object? Value => _exact ?? _written;

    /// <summary>However it was written; 0 when it is no number.</summary>
    public Fix64 Number => _exact ?? _written switch
    {
        int whole => new Fix64(whole),
        float broken => new Fix64(broken),
        _ => Fix64.Zero,
    };

    public static implicit operator BuffParam(Fix64 number) => new(null, number);

    public static implicit operator BuffParam(int number) => new(number);

    public static implicit operator BuffParam(float number) => new(number);

    public static implicit operator BuffParam(string text) => new(text);

    public static implicit operator BuffParam(SteelBodyType kind) => new(kind switch
    {
        SteelBodyType.Lite => Lite,
        SteelBodyType.Heavy => Heavy,
        _ => kind,
    });
}
