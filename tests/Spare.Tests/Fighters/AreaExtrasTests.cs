using System.Drawing;
using System.Numerics;
using Yearlight.Fighters.Areas;
using Yearlight.Platform.Objects;

namespace Yearlight.Spare.Fighters;

public class AreaExtrasTests
{
    [Fact]
    public void A_turned_box_covers_what_its_corners_reach()
    {
        SceneObject owner = new("area", new FighterBodyArea(), new BoxCollider2D { Size = new Vector2(2, 1), Offset = new Vector2(1, 0) });
        owner.Transform.LocalPosition = new Vector3(3, 4, 0);
        owner.Transform.LocalRotation = 90;
        RectangleF covered = owner.Get<BaseArea>()!.getGlobalArea();
        Assert.Equal((2.5f, 4f, 3.5f, 6f), (MathF.Round(covered.Left, 3), MathF.Round(covered.Top, 3), MathF.Round(covered.Right, 3), MathF.Round(covered.Bottom, 3)));
    }
}
