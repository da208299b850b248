using Yearlight.Fixtures;

namespace Yearlight.Fighters;

public sealed class ContentFightTests
{
    [Fact]
    public void Two_fighters_of_the_game_can_walk_up_to_each_other()
    {
        using HeadlessFight fight = ContentFighters.Fight("raskel", "sellum");
        fight.Hold("D").HoldRight("A").Run(40);
        float gap = (float)(fight.Right.GetPos().X - fight.Left.GetPos().X);
        Assert.InRange(gap, 0.2f, 1.5f);      // they push each other instead of passing through
    }
}
