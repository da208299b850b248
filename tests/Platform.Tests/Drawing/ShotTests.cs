using System.Numerics;
using Yearlight.Platform.Drawing.Painting;
using Yearlight.Platform.Objects;

namespace Yearlight.Platform.Drawing;

public class ShotTests
{
    private readonly World _world = new();
    private readonly Camera _camera = new SceneObject("camera", new Camera()).Get<Camera>()!;
    private readonly List<string> _drawn = [];

    [Fact]
    public void Sorting_layer_counts_before_order_order_before_nearness_and_nearness_before_place_in_the_tree()
    {
        Add("front layer", SortingLayers.EffectFront, -5);
        Add("high order", SortingLayers.Fighter, 70_000);
        Add("near", SortingLayers.Fighter, 2, z: 1);
        Add("far", SortingLayers.Fighter, 2, z: 30);
        Add("near too", SortingLayers.Fighter, 2, z: 1);
        Add("negative order", SortingLayers.Fighter, -3);
        Add("stage", SortingLayers.StageBack, 99);
        Draw();
        Assert.Equal(["stage", "negative order", "far", "near", "near too", "high order", "front layer"], _drawn);
    }

    [Fact]
    public void Only_what_is_switched_on_and_on_the_cameras_layers_is_drawn()
    {
        SceneObject parent = Add("parent", SortingLayers.Fighter, 0);
        SceneObject child = parent.AddChild(new SceneObject("child", new Probe(_drawn)));
        Add("masked", SortingLayers.Fighter, 1).Layer = 7;
        Add("disabled", SortingLayers.Fighter, 2).Get<Probe>()!.IsEnabled = false;
        _camera.LayerMask = ~(1u << 7);
        Draw();
        Assert.Equal(["parent", "child"], _drawn);
        parent.ActiveSelf = false;
        Draw();
        Assert.Empty(_drawn);
        Assert.True(child.ActiveSelf);
    }

    [Fact]
    public void The_base_light_shades_what_is_lit_and_nothing_else()
    {
        _world.Add(new SceneObject("light", new BaseLight { Colour = new Colour(1, 0.5f, 1), Intensity = 0.5f }));
        Probe lit = Add("lit", 0, 0).Get<Probe>()!, own = Add("own", 0, 0).Get<Probe>()!;
        own.IsLit = false;
        Draw();
        Assert.Equal(new Colour(0.5f, 0.25f, 0.5f), lit.Seen);
        Assert.Equal(Colour.White, own.Seen);
    }

    private SceneObject Add(string name, int layer, int order, float z = 0)
    {
        var added = new SceneObject(name, new Probe(_drawn) { SortingLayer = layer, SortingOrder = order });
        added.Transform.LocalPosition = new Vector3(0, 0, z);
        return _world.Add(added);
    }

    private void Draw()
    {
        _drawn.Clear();
        var shot = new Shot();
        shot.Gather(_world);
        shot.Paint(new Brush(), _camera);
    }

    private sealed class Probe(List<string> drawn) : SceneRenderer
    {
        public Colour Seen { get; private set; }

        protected override void Paint(Brush brush)
        {
            Seen = brush.Colour;
            drawn.Add(Owner.Name);
        }
    }
}
