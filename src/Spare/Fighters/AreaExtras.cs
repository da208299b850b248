using System.Drawing;
using Yearlight.Fighters.Areas;

namespace Yearlight.Spare.Fighters;

/// <summary>Where drawn boxes lie in the world, and what the boxes of the simulation are called: for whoever shows them.</summary>
public static class AreaExtras
{
    private static readonly Vector2[] Corners = [new(-0.5f, -0.5f), new(0.5f, -0.5f), new(-0.5f, 0.5f), new(0.5f, 0.5f)];

    extension(BaseArea area)
    {
        /// <summary>The upright rectangle around the box; nothing without a box.</summary>
        public RectangleF getGlobalArea()
        {
            if (area.getCollider() is not { } box) return default;
            Vector3[] corners = [.. Corners.Select(corner => area.Transform.ToWorld(new Vector3(box.Offset + corner * box.Size, 0)))];
            return RectangleF.FromLTRB(corners.Min(static at => at.X), corners.Min(static at => at.Y), corners.Max(static at => at.X), corners.Max(static at => at.Y));
        }
    }

    extension(BaseLogicArea area)
    {
        /// <summary>Its layer and its own id.</summary>
        public string AreaId => $"{GameHost.I.World.Layers.Name(area.Owner.Layer)}_{area.ObjId}";

        public BoxCollider2D? getCollider() => area.Owner.Get<BoxCollider2D>();
    }

    extension(FighterAimArea area)
    {
        public Vector2 getPosition() => new(area.Transform.Position.X, area.Transform.Position.Y);
    }
}
