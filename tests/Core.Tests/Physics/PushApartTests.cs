using Yearlight.Core.Numerics;

namespace Yearlight.Core.Physics;

public class PushApartTests : IDisposable
{
    private readonly FightWorld _world = new(halfSize: 10);

    public void Dispose() => _world.Dispose();

    /// <summary>Boxes of one unit at 0 and 0.5: they overlap by a half and part with a gap of 0.01.</summary>
    [Theory]
    [InlineData(1, 1, -0.255, 0.755)]
    [InlineData(3, 1, -0.1275, 0.8825)]
    [InlineData(1, 60, -0.51, 0.5)]
    [InlineData(60, 1, 0, 1.01)]
    public void Overlapping_bodies_part_by_their_weight(int leftWeight, int rightWeight, double left, double right)
    {
        var a = _world.Add(0, setUp: body => body.Weight = new Fix64(leftWeight));
        var b = _world.Add(0.5f, setUp: body => body.Weight = new Fix64(rightWeight));
        _world.LogicFrame();
        Assert.Equal(left, a.X, 1e-4);
        Assert.Equal(right, b.X, 1e-4);
    }

    [Fact]
    public void On_equal_places_the_body_that_finds_the_other_goes_right()
    {
        var first = _world.Add(0);
        var second = _world.Add(0);
        _world.LogicFrame();
        Assert.True(first.X > 0.5f && second.X < -0.5f);
    }

    [Fact]
    public void Who_stands_at_a_wall_gives_no_way()
    {
        var atWall = _world.Add(-20, setUp: body => body.IsCheckBound = true);
        var free = _world.Add(-9, setUp: body => body.IsCheckBound = true);
        _world.LogicFrame();
        Assert.Equal(-9.5f, atWall.X);
        Assert.Equal(CommonConst.TouchBoundType.LEFT, atWall.TouchSideTypeX);
        Assert.Equal(-8.49f, free.X, 1e-4f);
    }

    [Theory]
    [InlineData(-20, 1, 0, -9.5, -8.5)]
    [InlineData(-20, 0, 1, -8.5, -9.5)]
    [InlineData(20, 0, 1, 8.5, 9.5)]
    public void At_the_same_wall_the_lower_priority_is_put_beside_the_higher(
        int place, int firstPriority, int secondPriority, double first, double second)
    {
        var a = _world.Add(place, setUp: body => (body.IsCheckBound, body.TouchSideProvity) = (true, firstPriority));
        var b = _world.Add(place, setUp: body => (body.IsCheckBound, body.TouchSideProvity) = (true, secondPriority));
        _world.LogicFrame();
        Assert.Equal((first, second), (a.X, b.X));
    }

    [Fact]
    public void Triggers_and_static_bodies_are_noticed_but_push_nobody()
    {
        var trigger = _world.Add(0, setUp: body => body.IsTrigger = true);
        var ground = _world.Add(0.25f, setUp: body => body.IsStatic = true);
        var body = _world.Add(0.5f);
        _world.LogicFrame();
        _world.LogicFrame();
        Assert.Equal((0f, 0.25f, 0.5f), (trigger.X, ground.X, body.X));
        Assert.Equal(2, body.CollsioningList.Count);
        Assert.Equal(1, body.Changes);
        Assert.Equal(0, ground.CollsioningList.Count);
    }
}
