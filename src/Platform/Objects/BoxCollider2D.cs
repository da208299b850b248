using System.Numerics;

namespace Yearlight.Platform.Objects;

/// <summary>The box of an object, as designed. It only carries data: the simulation makes its own body of it.</summary>
public sealed class BoxCollider2D : Component
{
    /// <summary>Width and height.</summary>
    public Vector2 Size { get; set; } = Vector2.One;

    /// <summary>The middle of the box, seen from the object.</summary>
    public Vector2 Offset { get; set; }

    public bool IsTrigger { get; set; }
}
