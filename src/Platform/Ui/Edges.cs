namespace Yearlight.Platform.Ui;

/// <summary>A length for each side of a rectangle.</summary>
public readonly record struct Edges(float Left, float Top, float Right, float Bottom)
{
    public static Edges All(float length) => new(length, length, length, length);
}
