using System.Numerics;
using Yearlight.Core.Numerics;
using Yearlight.Core.Snapshots;
using Yearlight.Platform.Objects;

namespace Yearlight.Core.Bodies;

public class BodyTests : IDisposable
{
    private readonly FightWorld _world = new();

    public void Dispose() => _world.Dispose();

    [Fact]
    public void What_hangs_on_a_parent_follows_its_place_and_facing()
    {
        var parent = new VUVTransform { Pos = new Fix64Vector2(10, 0), Direct = Fix64.M1 };
        var child = new VUVTransform { Parent = parent, LocalPos = new Fix64Vector2(2, 1), LocalRotation = new Fix64(30) };
        Assert.Equal(new Fix64Vector2(8, 1), child.Pos);
        Assert.Equal(new Fix64(-30), child.Rotation);

        child.Pos = default;
        child.AddForce(new Fix64Vector2(5, 5));
        child.ApplyForce();
        Assert.Equal(new Fix64Vector2(8, 1), child.Pos);
    }

    [Theory]
    [InlineData(2, 0, -2.5, -0.5, 3, 1)]
    [InlineData(-2, 0, -0.5, -0.5, 3, 1)]
    [InlineData(0, -2, -0.5, -0.5, 1, 3)]
    [InlineData(0, 2, -0.5, -2.5, 1, 3)]
    public void The_bounds_reach_back_to_where_the_frame_began(int forceX, int forceY, float x, float y, int w, int h)
    {
        var body = _world.Add(0);
        body.AddForce(new Fix64Vector2(forceX, forceY));
        body.ApplyForce();
        Assert.Equal(new Fix64Rect(new Fix64(x), new Fix64(y), new Fix64(w), new Fix64(h)), body.GetBoundRect());
        body.ClearForce();
        Assert.Equal(new Fix64Rect(-Fix64.Half, -Fix64.Half, Fix64.One, Fix64.One), body.GetBoundRect());
    }

    [Fact]
    public void A_new_box_size_shows_once_scale_or_rotation_change()
    {
        var body = _world.Add(0);
        body.Owner.Get<BoxCollider2D>()!.Size = new Vector2(4, 2);
        _world.LogicFrame();
        Assert.Equal(Fix64.One, body.GetBoundRect().W);
        body.tr.Scale = new Fix64Vector2(2, 1);
        _world.LogicFrame();
        Assert.Equal(new Fix64(8), body.GetBoundRect().W);
        Assert.Equal(Fix64.Half, body.GetHalfSize().X);
    }

    [Fact]
    public void Rules_of_use_are_enforced()
    {
        var body = _world.Add(0, setUp: self => self.IsStatic = true);
        Assert.Equal("静态物体不可移动", Assert.Throws<InvalidOperationException>(() => body.AddForce(new Fix64Vector2(1, 0))).Message);
        Assert.Throws<InvalidOperationException>(() => body.IsCollisionAble = false);
        Assert.True(body.IsCollisionAble);
    }

    [Fact]
    public void A_snapshot_restores_the_body_and_shares_nothing_with_it()
    {
        var body = _world.Add(1, 2);
        body.AddForce(new Fix64Vector2(1, 0));
        body.ApplyForce();
        VUVObjectFrameSyncData record = body.GetVUVFrameSyncData();
        Fix64Rect bounds = body.GetWorldBounds();

        body.tr.Rotation = new Fix64(45);
        body.Weight = Fix64.Ten;
        for (int i = 0; i < 10; i++)
            _world.LogicFrame(() => body.AddForce(new Fix64Vector2(1, 1)));
        record.IsCollisionAble = false;
        body.UpdateWithVUVSyncData(record);

        Assert.Equal(bounds, body.GetWorldBounds());
        Assert.Equal(new Fix64Vector2(1, 0), body.tr.Force);
        Assert.Equal((Fix64.One, false), (body.Weight, body.IsCollisionAble));
        Assert.Equal(record.vertex, body.GetVertex());
        Assert.NotSame(record.vertex, body.GetVertex());
    }

    [Fact]
    public void A_placed_body_is_drawn_there_at_once_and_glides_from_then_on()
    {
        var body = _world.Add(0, setUp: self => self.IsUpdateTransform = true);
        void Frame(Fix64 x)
        {
            _world.LogicFrame(() => body.SetPos(new Fix64Vector2(x, Fix64.Zero)));
            _world.Host.Loop.Turn(1 / 60d);
            _world.Physics.RenderView();
        }

        Frame(Fix64.Ten);
        Assert.Equal(10f, body.Transform.Position.X);
        Frame(Fix64.Twenty);                                     // a jump right after a jump is drawn as movement
        Assert.InRange(body.Transform.Position.X, 10.1f, 19.9f);

        body.SetDir(Fix64.M1);
        for (int i = 0; i < 60; i++)
        {
            _world.LogicFrame();
            _world.Host.Loop.Turn(1 / 60d);
            _world.Physics.RenderView();
        }

        Assert.Equal(20, body.Transform.Position.X, 0.001);
        Assert.Equal(-1f, body.Transform.LocalScale.X);
    }
}
