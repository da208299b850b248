namespace Yearlight.ContentBuilder.Stages;

/// <summary>From the least to the most.</summary>
public readonly record struct Extent(float From, float To)
{
    public static implicit operator Extent((float From, float To) pair) => new(pair.From, pair.To);
}
