using Yearlight.Data.Events;
using Yearlight.Data.Fighters;
using Yearlight.Fighters.Actions;
using Yearlight.Fixtures;
using static Yearlight.Core.CommonConst;

namespace Yearlight.Fighters;

public sealed class SpecialStateTests
{
    private static FighterMainActionCtrl Actions(HeadlessFight fight) => fight.Left.Actions;

    [Fact]
    public void A_state_over_another_one_leaves_nothing_of_the_first()
    {
        using var fight = new HeadlessFight();
        Actions(fight).SetSpState(new FighterSpStateParamVO
        {
            spActionSets = SpActionSets.ChangeSpeed, moveSpeedRate = 2, spHoldProperties = SpHoldProperties.SuperSteelBody | SpHoldProperties.UnHurt,
        });
        Assert.Equal((2f, SteelBodyType.Heavy), ((float)fight.Left.runData.speedRate, fight.Left.state.steelBodyType));
        Actions(fight).SetSpState(new FighterSpStateParamVO());
        Assert.Equal((1f, SteelBodyType.None), ((float)fight.Left.runData.speedRate, fight.Left.state.steelBodyType));
        Assert.Equal(AllowBeHitType.ANY, fight.Left.allowBeHit());
    }

    [Fact]
    public void A_limiting_state_opens_its_own_actions_only_and_ends_with_its_time()
    {
        using var fight = new HeadlessFight();
        Actions(fight).SetSpState(new FighterSpStateParamVO
        {
            actionSetMode = SpActionSetMode.Limit, holdTime = 0.5f, hp = -10000, spActionSets = SpActionSets.AllowMove,
            Actions = [new ContActionParamVO { type = FighterActionType.Attack, actionParam = new DoActionVO { action = "ZH1A" } }],
            finishAction = new DoActionVO { action = "KJ1A" },
        });
        fight.Left.idle();
        Assert.False(Actions(fight).action.isActive(FighterActionType.Skill1));
        fight.Hold("S").Run(3);
        Assert.False(fight.Left.state.isDefensing);
        fight.Hold("J").Run();
        Assert.Equal("ZH1A", fight.Left.MC!.getCurrentStateName());
        fight.Hold("").RunUntil(() => Actions(fight).GetSpState() == null, atMost: 13);
        Assert.Equal("KJ1A", fight.Left.MC.getCurrentStateName());
        Assert.Equal(1f, (float)fight.Left.runData.hp);      // drained, not killed
    }
}
