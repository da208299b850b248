using System.Numerics;
using Yearlight.Platform.Drawing.Painting;
using Yearlight.Platform.Drawing.Stages;
using Yearlight.Platform.Objects;

namespace Yearlight.Platform.Drawing;

public sealed class StageTests : IDisposable
{
    private const float Horizon = 2.2f, Depth = 0.4f;

    // A post that stands on the floor at a depth, and the floor itself: both pictures begin at the same place.
    private static readonly string Stage = FormattableString.Invariant($$"""
        {"id":"flats","title":"Flats","width":40,"horizon":{{Horizon}},"light":{"tint":"#ff8000","floorSun":{"x":-0.5,"y":1,"z":-1} },
         "layers":[{"name":"floor","picture":"floor.png","depth":1,"isFloor":true,"x":3,"y":{{Horizon * (1 - Depth)}},"width":5,"height":1,"size":[5,1],"patches":[[0,0,5,1,0,0]]},
                   {"name":"post","picture":"post.png","depth":{{Depth}},"isFloor":false,"x":3,"y":{{Horizon * (1 - Depth)}},"width":1,"height":1,"size":[1,1],"patches":[[0,0,1,1,0,0]]}],
         "parts":[{"layer":"post","picture":"post.png","x":3,"y":1,"width":1,"height":1,"frames":1,"motion":"Watch","amount":0.02,"period":1,"scale":1}],"particles":[]}
        """);

    private readonly SmallBundle _bundle = new("stage", Stage, "floor", "post");

    public void Dispose() => _bundle.Dispose();

    [Theory]
    [InlineData(0, 0, 4)]
    [InlineData(6, 0, 4)]
    [InlineData(-9, 0, 5.6f)]
    [InlineData(4, 1.7f, 4)]
    public void What_stands_on_the_floor_stays_there_wherever_the_camera_goes(float x, float rise, float size)
    {
        (Vector2 floor, Vector2 post) = Feet(x, rise, size, moved: false);
        Assert.Equal(floor.X, post.X, 0.001f);
        Assert.Equal(floor.Y, post.Y, 0.001f);
        Assert.Equal((floor, post), Feet(x, rise, size, moved: true));
    }

    [Fact]
    public void The_light_of_a_stage_throws_shadows_away_from_the_sun_and_towards_the_viewer()
    {
        StageLight light = StageSheet.Load(_bundle.Bundle).Light;
        Assert.Equal(new Colour(1, 128 / 255f, 0), light.Tint);
        Assert.Equal(0.5f, light.ShadowFall.X);
        Assert.True(light.ShadowFall.Y < 0);
    }

    [Fact]
    public void Who_watches_jumps_when_the_fight_stirs_the_stage_and_calms_down_again()
    {
        (World world, Camera camera) = Show(_ => { });
        StageLayerRenderer layer = world.FindAll<StageLayerRenderer>()[^1];
        float Highest() => Enumerable.Range(0, 20).Max(_ =>
        {
            layer.Advance(0.05f);
            return Paint(world, camera)[10].Place.Y;
        });

        float calm = Highest();
        layer.Stir();
        Assert.InRange(Highest() - calm, 0.1f, 0.4f);
        layer.Advance(2);
        Assert.Equal(calm, Highest(), 0.001f);
    }

    /// <param name="moved">Somebody has moved the layers' objects for parallax already.</param>
    private (Vector2 Floor, Vector2 Post) Feet(float x, float rise, float size, bool moved)
    {
        (World world, Camera camera) = Show(layer =>
        {
            if (moved) layer.Transform.LocalPosition += new Vector3(x, rise, 0);
        });
        camera.OrthographicSize = size;
        camera.Transform.LocalPosition = new Vector3(x, size * View.FloorLine + rise, 0);
        Vertex[] corners = Paint(world, camera);
        return (Flat(corners[2]), Flat(corners[6]));
    }

    private (World World, Camera Camera) Show(Action<SceneObject> change)
    {
        var world = new World();
        foreach (SceneObject layer in StageSheet.Load(_bundle.Bundle).Build())
        {
            change(layer);
            world.Add(layer);
        }
        var camera = new Camera();
        world.Add(new SceneObject("camera", camera));
        return (world, camera);
    }

    private static Vertex[] Paint(World world, Camera camera)
    {
        var shot = new Shot();
        var brush = new Brush();
        shot.Gather(world);
        shot.Paint(brush, camera);
        return brush.Vertices[..12].ToArray();
    }

    private static Vector2 Flat(Vertex vertex) => new(vertex.Place.X, vertex.Place.Y);
}
