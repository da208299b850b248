using Yearlight.Core.Bodies;

namespace Yearlight.Battle.Stage;

/// <summary>A platform: a thin line on which fighters stand, whatever its drawn height.</summary>
public sealed class MapBan : VUVObject
{
    private const float Thickness = 0.1f;

    /// <summary>The ledges of the pictures go on so far beyond the line at both ends: who stands there with half his body has boards below.</summary>
    private const float Overhang = 1.05f;

    /// <summary>From where to where its picture goes.</summary>
    public (float Left, float Right) Boards
    {
        get
        {
            Fix64Rect line = GetWorldBounds();
            return ((float)line.X - Overhang, (float)line.Right + Overhang);
        }
    }

    public override void Init()
    {
        if (Owner.Get<BoxCollider2D>() is { } box)
        {
            box.Offset = box.Offset with { Y = 0 };
            box.Size = box.Size with { Y = Thickness };
        }
        IsStatic = true;
        if (!IsCollisionAble) IsCollisionAble = true;
        tr.SetFromTransform(Transform);
        base.Init();
    }
}
