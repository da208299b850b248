using Yearlight.Fighters.Areas;

namespace Yearlight.Fighters.Snapshots;

/// <summary>One stored area: whether it is on, and where it lies on its fighter.</summary>
public sealed record AreaSyncData(bool Active, Fix64Vector2 LocalPos, Fix64Vector2 LocalScale, Fix64 LocalRotation)
{
    public static AreaSyncData? Of(BaseLogicArea? area) =>
        area == null ? null : new AreaSyncData(area.IsVUVActive, area.tr.LocalPos, area.tr.LocalScale, area.tr.LocalRotation);

    public void Restore(BaseLogicArea? area)
    {
        if (area == null) return;
        area.IsVUVActive = Active;
        area.tr.LocalPos = LocalPos;
        area.tr.LocalScale = LocalScale;
        area.tr.LocalRotation = LocalRotation;
    }
}
