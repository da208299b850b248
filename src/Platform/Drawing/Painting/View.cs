using System.Numerics;

namespace Yearlight.Platform.Drawing.Painting;

/// <summary>What a camera looks at in one frame.</summary>
/// <param name="Middle">The place in the middle of the picture.</param>
/// <param name="HalfSize">Units from there to its edges.</param>
public readonly record struct View(Vector2 Middle, Vector2 HalfSize)
{
    /// <summary>The floor line lies this part of half the height below the middle while the camera rests.</summary>
    public const float FloorLine = 0.6611f;

    /// <summary>How far the camera has risen from its rest, where the floor lies on the floor line.</summary>
    public float Rise => Middle.Y - HalfSize.Y * FloorLine;
}
