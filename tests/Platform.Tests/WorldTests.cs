using System.Collections;
using Yearlight.Platform.Loop;
using Yearlight.Platform.Objects;
using Yearlight.Platform.Scenes;

namespace Yearlight.Platform;

public sealed class WorldTests
{
    private readonly List<string> _calls = [];
    private readonly GameHost _host = new();

    [Fact]
    public void Hooks_run_in_order_and_only_for_active_objects()
    {
        SceneObject child = new("child", new Recorder(_calls, "child")) { ActiveSelf = false };
        SceneObject root = new("root", new Recorder(_calls, "root"));
        root.AddChild(child);
        Assert.Empty(_calls);

        _host.World.Add(root);
        _host.Loop.Turn(Clock.FixedDelta * 1.5);
        Assert.Equal(["root created", "root enabled", "root started", "root step", "root frame", "root late"], _calls);

        _calls.Clear();
        child.ActiveSelf = true;
        root.Destroy();
        Assert.False(child.Exists);
        _host.Loop.Turn(0.01);
        Assert.Equal(["child created", "child enabled", "root disabled", "child disabled", "root destroyed", "child destroyed"], _calls);
    }

    [Fact]
    public void At_the_end_of_the_game_a_scene_goes_before_what_it_leans_on()
    {
        _host.World.Add(new SceneObject("keeper", new Recorder(_calls, "keeper")) { SurvivesSceneChange = true });
        _host.World.Add(new SceneObject("screen", new Recorder(_calls, "screen")));
        _calls.Clear();
        _host.Dispose();
        Assert.Equal(["screen disabled", "screen destroyed", "keeper disabled", "keeper destroyed"], _calls);
    }

    [Fact]
    public void Who_is_the_only_one_makes_place_from_the_call_that_destroys_it()
    {
        Captain first = Captain.Instance;
        first.Owner.Destroy();
        Assert.Null(Captain.I);
        Assert.NotSame(first, Captain.Instance);
        _host.Loop.Turn(0.01);
        Assert.NotNull(Captain.I);          // cleaning up the first one leaves the second alone
    }

    [Fact]
    public void A_frame_takes_the_fixed_steps_that_are_due_and_drops_a_stall()
    {
        _host.World.Add(new SceneObject("root", new Recorder(_calls, "root")));
        int Steps(double seconds)
        {
            _calls.Clear();
            _host.Loop.Turn(seconds);
            return _calls.Count(call => call == "root step");
        }
        Assert.Equal([0, 1, 3, 8, 0], new[] { 0.02, 0.02, 0.1, 5, 0.02 }.Select(Steps));
    }

    [Fact]
    public void A_place_in_the_world_is_found_below_a_turned_parent()
    {
        SceneObject parent = new("parent"), child = new("child");
        parent.Transform.LocalPosition = new(3, 1, 0);
        parent.Transform.LocalRotation = 90;
        parent.Transform.LocalScale = new(2, 2, 1);

        child.SetParent(parent);
        child.Transform.Position = new(5, 5, 0);

        Assert.Equal(5, child.Transform.Position.X, 4);
        Assert.Equal(5, child.Transform.Position.Y, 4);
        Assert.Equal(2, child.Transform.LocalPosition.X, 4);
        Assert.Equal(90, child.Transform.Rotation, 4);
    }

    [Fact]
    public void A_pool_files_copies_by_name_and_keeps_each_once()
    {
        Template template = new("spark", () => new SceneObject("spark"));
        ScenePool pool = new(_host.World);
        SceneObject first = pool.Spawn(template, prefix: "HIT");
        pool.Despawn(first);
        pool.Despawn(first);
        Assert.Same(first, pool.Spawn(template, prefix: "HIT"));
        Assert.NotSame(first, pool.Spawn(template, prefix: "HIT"));
        Assert.Null(pool.Spawn("unknown"));
    }

    [Fact]
    public void A_pool_takes_copies_from_its_reserve_only_when_no_used_one_is_idle()
    {
        Template template = new("spark", () => new SceneObject("spark"));
        ScenePool pool = new(_host.World);
        SceneObject inReserve = pool.Reserve("", template), idle = pool.Prepare("", template);
        Assert.Equal([idle, inReserve], [pool.Spawn(template), pool.Spawn(template)]);
    }

    [Fact]
    public void A_routine_runs_its_first_segment_at_once_and_ends_with_its_owner()
    {
        SceneObject owner = _host.World.Add(new SceneObject("owner"));
        IEnumerator Nested()
        {
            _calls.Add("nested");
            yield return Wait.Seconds(0.05);
        }
        IEnumerator Steps()
        {
            _calls.Add("first");
            yield return Nested();
            _calls.Add("second");
            yield return null;
            _calls.Add("never");
        }
        _host.Routines.Start(owner, Steps());
        Assert.Equal(["first", "nested"], _calls);
        _host.Loop.Turn(0.04);
        Assert.Equal(2, _calls.Count);
        _host.Loop.Turn(0.02);
        owner.Destroy();
        _host.Loop.Turn(0.02);
        Assert.Equal(["first", "nested", "second"], _calls);
    }

    [Fact]
    public void A_held_scene_comes_on_when_it_is_allowed_and_finds_the_old_one_gone()
    {
        _host.Scenes.Register("one", () => new ListedScene("one", _calls));
        _host.Scenes.Register("two", () => new ListedScene("two", _calls));
        _host.Scenes.Load("one");
        _host.Loop.Turn(0.01);
        SceneLoad load = _host.Scenes.LoadInBackground("two");
        _host.Loop.Turn(0.01);
        Assert.Equal(("one", 0.9f), (_host.Scenes.Active, load.Progress));
        load.AllowActivation = true;
        _host.Loop.Turn(0.01);
        Assert.Equal("two", _host.Scenes.Active);
        Assert.Equal(["one built on 0", "two built on 0"], _calls);
    }

    private sealed class ListedScene(string name, List<string> calls) : Scene
    {
        public override void Build(World world)
        {
            calls.Add($"{name} built on {world.Roots.Count}");
            world.Add(new SceneObject(name));
        }
    }

    private sealed class Captain : SceneSingletom<Captain>;

    private sealed class Recorder(List<string> calls, string name) : Component
    {
        protected override void Created() => calls.Add($"{name} created");
        protected override void Enabled() => calls.Add($"{name} enabled");
        protected override void Started() => calls.Add($"{name} started");
        protected override void FixedStep() => calls.Add($"{name} step");
        protected override void DisplayFrame() => calls.Add($"{name} frame");
        protected override void LateFrame() => calls.Add($"{name} late");
        protected override void Disabled() => calls.Add($"{name} disabled");
        protected override void Destroyed() => calls.Add($"{name} destroyed");
    }
}
