namespace Yearlight.Fighters;

/// <summary>Tells sprites apart, and the uses of one that comes from a pool. Unlike their texts, new ids cost a running fight no memory.</summary>
public readonly record struct SpriteId
{
    private static int _last;

    private readonly int _number;

    private SpriteId(int number) => _number = number;

    public static SpriteId Next() => new(Interlocked.Increment(ref _last));
}
