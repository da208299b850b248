using System.Numerics;
using Yearlight.Platform.Drawing;
using Yearlight.Platform.Headless;
using Yearlight.Platform.Objects;

namespace Yearlight.Spare.Battle;

public sealed class CameraExtendTests
{
    [Fact]
    public void Pictures_move_with_the_camera_by_their_depth()
    {
        using HeadlessGame game = new();
        Transform At(float x, float y, float z)
        {
            SceneObject picture = game.Host.World.Add(new SceneObject("picture"));
            picture.Transform.Position = new Vector3(x, y, z);
            return picture.Transform;
        }

        Transform sky = At(0, 0, 9), near = At(1, 2, 3), far = At(4, 5, 6), front = At(7, 7, 7), spare = At(8, 8, 8), unpaired = At(9, 9, 9);
        SceneObject camera = new("camera", new Camera { OrthographicSize = 6.8f },
            new CameraExtend { fixedSprites = [sky], backSprites = [near, far], frontSprites = [front, spare, unpaired] });
        game.Host.World.Add(camera);
        game.RunSteps(1);
        camera.Transform.Position = new Vector3(10, 5, -10);
        game.RunSteps(1);

        Assert.Equal(new Vector3(9, 4.5f, 9), sky.Position);
        Assert.Equal(1.05f, sky.LocalScale.X, 4);
        Assert.Equal(new Vector3(3, 3, 3), near.Position);
        Assert.Equal(new Vector3(8, 7, 6), far.Position);
        Assert.Equal(new Vector3(-1, -5.2f, 7), front.Position);
        Assert.Equal(new Vector3(9, 9, 9), unpaired.Position);
    }
}
