using Yearlight.Core.Bodies;
using Yearlight.Core.Numerics;

namespace Yearlight.Core.Physics;

public class PhysicsWorldTests : IDisposable
{
    private readonly FightWorld _world = new();
    private readonly List<string> _steps = [];

    public void Dispose() => _world.Dispose();

    [Theory]
    [InlineData(false), InlineData(true)]
    public void Bodies_that_join_take_the_places_of_those_that_left_whenever_the_display_cleans_up(bool cleanUp)
    {
        FightWorld.TestBody a = Named("a"), b = Named("b"), c = Named("c");
        Named("d");
        Assert.Equal("abcd", Step());

        a.OnRender = _ =>
        {
            c.Owner.Destroy();
            b.Owner.Destroy();
            if (cleanUp)
                _world.Host.World.CleanUp();
            foreach (string name in new[] { "e", "f", "g" })
                Named(name);
        };
        Assert.Equal("d", Step());
        a.OnRender = null;
        Assert.Equal("fedg", Step());
    }

    [Fact]
    public void A_destroyed_body_is_out_of_the_frame_at_once()
    {
        var a = Named("a");
        var b = _world.Add(0.5f);
        b.OnRender = _ => a.Owner.Destroy();
        _world.LogicFrame();
        Assert.Equal(0.5f, b.X);
        Assert.Equal(0, b.CollsioningList.Count);
        Assert.Equal("", Step());
    }

    [Fact]
    public void A_switched_off_body_still_moves_but_meets_nobody()
    {
        var ghost = _world.Add(0, setUp: body => (body.IsVUVActive, body.IsCheckBound) = (false, true));
        var other = _world.Add(40);
        _world.LogicFrame(() => ghost.AddForce(new Fix64Vector2(40, 0)));
        Assert.Equal(40f, ghost.X);
        Assert.Equal(0, other.CollsioningList.Count);
    }

    [Fact]
    public void Nothing_is_flown_through()
    {
        var wall = _world.Add(0, setUp: body => body.IsStatic = true);
        var bullet = _world.Add(-5, setUp: body => body.IsTrigger = true);
        _world.LogicFrame(() => bullet.AddForce(new Fix64Vector2(10, 0)));
        Assert.Equal(5f, bullet.X);
        Assert.True(bullet.CollsioningList.Contains(wall));
        _world.LogicFrame();
        Assert.Equal(0, bullet.CollsioningList.Count);
        Assert.Equal(2, bullet.Changes);
    }

    [Fact]
    public void Bodies_meet_by_layer_and_unnamed_layers_never()
    {
        var body = _world.Add(0, setUp: self => self.IsTrigger = true);
        var other = _world.Add(0, setUp: self => self.IsTrigger = true);
        _world.LogicFrame();
        Assert.Equal([FightWorld.BodyLayer], body.CollisionLayerIndex);
        Assert.Equal(1, body.CollsioningList.Count);

        other.SetLayer(FightWorld.GhostLayer);
        _world.LogicFrame();
        Assert.Equal(0, body.CollsioningList.Count);
        Assert.Empty(other.CollisionLayerIndex);
    }

    [Fact]
    public void Equal_priorities_at_the_wall_may_trade_places_when_there_are_three()
    {
        var wall = new WallList();
        FightWorld.TestBody x = _world.Add(0), y = _world.Add(3), z = _world.Add(6, setUp: body => body.TouchSideProvity = 1);
        foreach (VUVObject body in new[] { x, y, z })
            wall.Join(body);
        wall.SortIfNeeded();
        Assert.Equal((0, 1, 2), (wall.RankOf(z), wall.RankOf(y), wall.RankOf(x)));

        wall.Join(_world.Add(9, setUp: body => body.TouchSideProvity = 1));
        wall.SortIfNeeded();
        Assert.Equal((0, 2, 3), (wall.RankOf(z), wall.RankOf(y), wall.RankOf(x)));
    }

    /// <summary>Between two rounds one machine may do more than another.</summary>
    [Fact]
    public void A_new_round_forgets_who_came_to_his_layer_last()
    {
        FightWorld.TestBody first = _world.Add(0), second = _world.Add(5);
        first.SetLayer(FightWorld.GhostLayer);
        first.SetLayer(FightWorld.BodyLayer);
        _world.Physics.BeginRound();
        Assert.Equal([first, second], _world.Physics.GetModel()!.GetObjectByLayer(FightWorld.BodyLayer));
    }

    [Fact]
    public void Outside_a_fight_a_body_is_not_stepped_and_keeps_its_layer()
    {
        _world.Physics.DestroySelf();
        var body = Named("a");
        body.SetLayer(FightWorld.GhostLayer);
        Assert.Equal(FightWorld.BodyLayer, body.Owner.Layer);
        Assert.Equal("", Step());
    }

    private FightWorld.TestBody Named(string name) =>
        _world.Add(0, setUp: body => (body.IsTrigger, body.OnRender) = (true, _ => _steps.Add(name)));

    private string Step()
    {
        _steps.Clear();
        _world.LogicFrame();
        return string.Concat(_steps);
    }
}
