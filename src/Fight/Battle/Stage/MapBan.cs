using Yearlight.Core.Bodies;

namespace Yearlight.Battle.Stage;

/// <summary>A platform: a thin line on which fighters stand, whatever its drawn height.</summary>
public sealed class MapBan : VUVObject
{
    private const float Thickness = 0.1f;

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
