using Yearlight.Core.Bodies;
using Yearlight.Core.Physics;
using Yearlight.Fighters.Bullets;
using Yearlight.Platform.Drawing.Painting;

namespace Yearlight.Fighters.Areas;

/// <summary>Shows the boxes of a fight over its picture: nothing else tells why a hit missed. For whoever works on fighters.</summary>
public sealed class BoxRenderer : SceneRenderer
{
    private const float Edge = 0.02f;

    private static readonly Colour Push = new(1, 1, 1), Body = new(0.1f, 1, 0.2f), Hit = new(1, 0.1f, 0.1f), Aim = new(1, 0, 1),
        Check = new(1, 0.92f, 0.016f), Sight = new(0, 1, 1);

    public BoxRenderer()
    {
        SortingLayer = SortingLayers.Cover;
        IsLit = false;
    }

    protected override void Paint(Brush brush)
    {
        if (PhysicsManager.Instance.GetModel() is not { } model) return;
        foreach (VUVObject body in model.GetAllObjects())
            if (body is { Exists: true, IsActiveAndEnabled: true, IsVUVActive: true, bc: not null }) Paint(brush, body.GetWorldBounds(), ColourOf(body));
    }

    private static Colour ColourOf(VUVObject body) => body switch
    {
        FighterBodyLogicArea => Body,
        FighterHitLogicArea or BulletArea => Hit,
        FighterAimLogicArea => Aim,
        FighterCheckLogicArea => Check,
        AICheckArea => Sight,
        _ => Push,
    };

    private static void Paint(Brush brush, Fix64Rect bounds, Colour colour)
    {
        var box = new Area((float)bounds.X, (float)bounds.Y, (float)bounds.W, (float)bounds.H);
        void Fill(float x, float y, float width, float height, float alpha) =>
            brush.Draw(Shapes.Sheet, Shapes.Square, new Area(x, y, width, height), colour.WithAlpha(alpha));

        Fill(box.X, box.Y, box.Width, box.Height, 0.12f);
        Fill(box.X, box.Y, box.Width, Edge, 0.9f);
        Fill(box.X, box.Y + box.Height - Edge, box.Width, Edge, 0.9f);
        Fill(box.X, box.Y, Edge, box.Height, 0.9f);
        Fill(box.X + box.Width - Edge, box.Y, Edge, box.Height, 0.9f);
    }
}
