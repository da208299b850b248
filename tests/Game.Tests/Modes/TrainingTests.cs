using Yearlight.Core.Numerics;
using Yearlight.Data.Fighters;
using Yearlight.Engine;
using Yearlight.Modes.Practice;

namespace Yearlight.Modes;

public sealed class TrainingTests
{
    [Fact]
    public void Who_stands_still_for_a_second_has_everything_again()
    {
        using MatchFixture match = new(new TrainingGameCtrl(), GameConst.GameMode.TRAINING);
        match.Right.runData.hp = new Fix64(100);
        match.Right.state.actionState = FighterActionState.FREEZE;
        match.Run(2);
        Assert.Equal(new Fix64(100), match.Right.runData.hp);

        match.Right.idle();
        match.Run(25);
        Assert.Equal(new Fix64(100), match.Right.runData.hp);
        match.Run(10);
        Assert.Equal(match.Right.runData.hpMax, match.Right.runData.hp);
        Assert.False(match.Right.Hurt.isAllowDie);
    }
}
