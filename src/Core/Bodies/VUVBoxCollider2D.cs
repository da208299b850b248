using Yearlight.Core.Numerics;
using Yearlight.Core.Snapshots;
using Yearlight.Platform.Objects;

namespace Yearlight.Core.Bodies;

/// <summary>The box of a body in fixed-point numbers, before scale and rotation.</summary>
public sealed class VUVBoxCollider2D : IMGFComponet
{
    /// <summary>Top right, bottom right, bottom left, top left: whoever reads corners by number relies on it.</summary>
    private readonly Fix64Vector2[] vertex = new Fix64Vector2[4];

    private Fix64Vector2 halfSize;
    private Fix64Vector2 offset;
    private BoxCollider2D boxCollider2D = null!;

    public void Init(VUVObject obj)
    {
        boxCollider2D = obj.Owner.Get<BoxCollider2D>()!;
        boxCollider2D.IsEnabled = false;
        UpdateVertex();
    }

    public void Render() { }

    public Fix64Vector2[] GetColliderPos() => vertex;

    /// <summary>Takes over a changed size or offset of the designed box.</summary>
    public void UpdateVertex()
    {
        Fix64Vector2 newHalfSize = new Fix64Vector2(boxCollider2D.Size) * Fix64.Half;
        var newOffset = new Fix64Vector2(boxCollider2D.Offset);
        if (newHalfSize == halfSize && newOffset == offset) return;

        halfSize = newHalfSize;
        offset = newOffset;
        vertex[0] = new Fix64Vector2(halfSize.X + offset.X, halfSize.Y + offset.Y);
        vertex[1] = new Fix64Vector2(halfSize.X + offset.X, -halfSize.Y + offset.Y);
        vertex[2] = new Fix64Vector2(-halfSize.X + offset.X, -halfSize.Y + offset.Y);
        vertex[3] = new Fix64Vector2(-halfSize.X + offset.X, halfSize.Y + offset.Y);
    }

    public BoxCollider2DSyncData GetFrameSyncData() =>
        new() { halfSize = halfSize, offset = offset, vertex = [.. vertex] };

    public void UpdateByFrameSyncData(BoxCollider2DSyncData data)
    {
        halfSize = data.halfSize;
        offset = data.offset;
        data.vertex.CopyTo(vertex, 0);
    }
}
