using Yearlight.Core.Numerics;
using Yearlight.Fixtures;

namespace Yearlight.Fighters;

public sealed class MovementTests
{
    [Fact]
    public void A_walking_fighter_stops_when_the_key_is_let_go()
    {
        using var fight = new HeadlessFight();
        Fix64 start = fight.Left.GetPos().X;
        fight.Hold("D").Run(10);
        Assert.Equal("walk", fight.Left.MC!.getCurrentStateName());
        Assert.InRange((float)(fight.Left.GetPos().X - start), 3f, 3.2f);      // 10 a second, times 0.95
        fight.Hold("").Run();
        Fix64 stopped = fight.Left.GetPos().X;
        fight.Run(5);
        Assert.Equal("idle", fight.Left.MC!.getCurrentStateName());
        Assert.Equal(stopped, fight.Left.GetPos().X);
    }
}
