using Yearlight.Core.Numerics;
using Yearlight.Data.Fighters;
using Yearlight.Engine.Models;
using Yearlight.Fixtures;

namespace Yearlight.Fighters;

public sealed class GuardTests
{
    /// <summary>Just guards only in the first tenth of a second.</summary>
    private static HeadlessFight Guarding(int heldFor = 10)
    {
        var fight = new HeadlessFight(config: new GameConfigModel { justDefenseTime = 0.1f });
        fight.HoldRight("S").Run(heldFor);
        Assert.Equal(FighterActionState.DEFENCE_ING, fight.Right.state.actionState);
        return fight;
    }

    [Fact]
    public void A_guard_turns_a_hit_into_a_little_damage_energy_and_stun()
    {
        using HeadlessFight fight = Guarding();
        Blow.From(fight.Left).Hits(fight.Right);
        FighterRunVO run = fight.Right.runData;
        Assert.Equal((995f, 80f, 10f), ((float)run.hp, (float)run.energy, (float)run.qi));
        Assert.True(fight.Right.state.isDefenseHiting);
        Assert.Equal(8, fight.RunUntil(() => !fight.Right.state.isDefenseHiting));      // half of the hurt time
        Assert.Equal(FighterActionState.DEFENCE_ING, fight.Right.state.actionState);
    }

    [Fact]
    public void A_guard_in_the_last_moment_costs_no_energy_and_holds_the_fight_still()
    {
        using HeadlessFight fight = Guarding(heldFor: 2);
        Blow.From(fight.Left).Hits(fight.Right);
        Assert.Equal(100f, (float)fight.Right.runData.energy);
        fight.Run();
        Assert.Equal(Fix64.Zero, Engine.GameUtils.gameTimeScale);
        fight.RunUntil(() => Engine.GameUtils.gameTimeScale == Fix64.One, atMost: 8);

        fight.Run(6);
        Blow.From(fight.Left).Hits(fight.Right);      // the next one is an ordinary block
        Assert.Equal(80f, (float)fight.Right.runData.energy);
    }

    [Theory]
    [InlineData(0f, false, false, false)]
    [InlineData(90f, false, false, true)]
    [InlineData(0f, true, false, true)]
    [InlineData(0f, false, true, true)]
    public void A_guard_breaks_when_its_energy_is_gone(float spent, bool breaksAlways, bool breaksTired, bool isBroken)
    {
        using HeadlessFight fight = Guarding();
        fight.Right.runData.energy = new Fix64(breaksTired ? 60f : 100f - spent);
        Blow.From(fight.Left, hit => (hit.BreakDefenseSp, hit.BreakDefense) = (breaksAlways, breaksTired)).Hits(fight.Right);
        Assert.Equal(isBroken, fight.Right.state.isHurting);
        if (!isBroken) return;
        Assert.Equal(990f, (float)fight.Right.runData.hp, 1);
        Assert.False(fight.Right.runData.energyOver);
    }

    [Fact]
    public void A_guard_does_not_hold_against_what_ignores_it_or_comes_from_behind()
    {
        using (HeadlessFight fight = Guarding())
        {
            Blow.From(fight.Left, hit => hit.IngoreDefense = true).Hits(fight.Right);
            Assert.True(fight.Right.state.isHurting);
        }
        using (HeadlessFight fight = Guarding())
        {
            fight.Left.SetDir(Fix64.M1);
            Blow.From(fight.Left).Hits(fight.Right);
            Assert.True(fight.Right.state.isHurting);
        }
    }

    [Fact]
    public void Who_strikes_back_right_after_a_guard_cannot_be_struck_in_his_next_fall()
    {
        using HeadlessFight fight = Guarding(heldFor: 2);
        Blow.From(fight.Left).Hits(fight.Right);
        fight.RunUntil(() => !fight.Right.state.isDefenseHiting);
        fight.HoldRight("S J").Run();
        Assert.Equal((FighterActionState.SKILL_1, AllowBeHitType.ANY), (fight.Right.state.actionState, fight.Right.allowBeHit()));

        Blow.From(fight.Left, hit => (hit.HurtType, hit.HitVector) = (HurtType.HurtFly, new Fix64Vector2(6, 5))).Hits(fight.Right);
        fight.RunUntil(() => !fight.Right.state.isHurtFlying || fight.Right.allowBeHit() != AllowBeHitType.NEVER);
        Assert.False(fight.Right.state.isHurtFlying);
    }

    [Fact]
    public void A_guard_that_is_let_go_comes_down_and_ends_in_idle()
    {
        using HeadlessFight fight = Guarding();
        fight.HoldRight("").Run();
        Assert.False(fight.Right.state.isDefensing);
        fight.RunUntil(() => fight.Right.MC!.getCurrentStateName() == "idle", atMost: 6);
    }
}
