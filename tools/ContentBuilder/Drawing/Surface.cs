namespace Yearlight.ContentBuilder.Drawing;

/// <summary>What a drawn thing is made of.</summary>
/// <param name="Group">Ink is drawn where two groups meet, and painted marks belong to one of them.</param>
/// <param name="Side">'R' or 'L' for one of a pair, else a space.</param>
public sealed record Surface(Paint Paint, int Group, char Side)
{
    /// <summary>A border along the sides and the free end, as parts of the width and the length.</summary>
    public (Paint Paint, float Sides, float End)? Trim { get; init; }

    /// <summary>A lock of hair, not cloth: its coordinates run round it.</summary>
    public bool IsLock { get; init; }
}
