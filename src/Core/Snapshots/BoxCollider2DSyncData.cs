using Yearlight.Core.Numerics;

namespace Yearlight.Core.Snapshots;

/// <summary>The stored box of a body.</summary>
public sealed class BoxCollider2DSyncData
{
    public Fix64Vector2 halfSize;
    public Fix64Vector2 offset;
    public Fix64Vector2[] vertex = [];
}
