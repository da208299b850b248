using Yearlight.Data.Fighters;
using Yearlight.Input.Computer;

namespace Yearlight.Spare.Input;

public class OpponentExtrasTests
{
    [Fact]
    public void A_stronger_opponent_acts_more_often_and_pauses_less()
    {
        FighterAICtrl one = new(), other = new();
        one.AILevelPlus();
        Assert.Equal(90, one.getActionRate(fighterAIConst.ActionRateType.Skill));
        Assert.Equal(0.9f, one.GetHoldTime(fighterAIConst.HoldType.Idle));
        Assert.Equal(100, other.getActionRate(fighterAIConst.ActionRateType.Skill));
        one.AILevelLower();
        Assert.Equal(other.AILevelConfig, one.AILevelConfig);
    }
}
