using Yearlight.Core.Numerics;
using Yearlight.Data.Fighters;
using Yearlight.Fixtures;

namespace Yearlight.Fighters;

public sealed class RunDataTests
{
    [Fact]
    public void Exhaustion_ends_when_half_of_the_energy_is_there_however_it_came()
    {
        using var fight = new HeadlessFight();
        FighterRunVO run = fight.Left.runData;
        run.loseEnergy(new Fix64(120));
        Assert.True(run.energyOver);
        run.energy = run.energyMax;
        fight.Run();
        Assert.False(run.energyOver);

        run.loseEnergy(new Fix64(120));
        run.ResetRound();
        Assert.False(run.energyOver);
    }

    [Fact]
    public void Energy_waits_for_the_next_idle_and_a_moment_more()
    {
        using var fight = new HeadlessFight();
        FighterRunVO run = fight.Left.runData;
        run.loseEnergy(Fix64.Hundred);      // exactly empty is not exhausted
        Assert.False(run.energyOver);
        fight.Run(60);
        Assert.Equal(0f, (float)run.energy);
        fight.Left.idle();
        fight.Run(19);
        Assert.Equal(0f, (float)run.energy);
        fight.Run(2);
        Assert.True(run.energy > Fix64.Zero);
    }

    [Fact]
    public void Burning_to_nothing_does_not_kill()
    {
        using var fight = new HeadlessFight();
        fight.Left.runData.addOrLoseHp = new Fix64(-5000);
        fight.Run(10);
        Assert.Equal(Fix64.Zero, fight.Left.runData.hp);
        Assert.True(fight.Left.isAlive);
    }

    [Fact]
    public void Between_rounds_nobody_burns()
    {
        using var fight = new HeadlessFight();
        fight.Left.runData.addOrLoseHp = new Fix64(-20);
        fight.Left.allowLoseHp = false;
        fight.Run(60);
        Assert.Equal(1000f, (float)fight.Left.runData.hp);
        fight.Left.allowLoseHp = true;
        fight.Run(60);
        Assert.Equal(960f, (float)fight.Left.runData.hp, 0);
    }

    [Fact]
    public void A_fighter_without_hit_points_has_none_of_them_left()
    {
        using var fight = new HeadlessFight();
        fight.Left.runData.hpMax = Fix64.Zero;
        Assert.Equal(Fix64.Zero, fight.Left.runData.hpPercent);
    }

    [Fact]
    public void The_weak_gain_qi_and_a_super_move_earns_none()
    {
        using var fight = new HeadlessFight();
        FighterRunVO run = fight.Left.runData;
        run.hp = new Fix64(300);
        fight.Run(31);
        Assert.InRange((float)run.qi, 19f, 21f);
        Fix64 qi = run.qi;
        fight.Left.state.actionState = FighterActionState.BISHA;
        run.AddQi(Fix64.Ten);
        Assert.Equal(qi, run.qi);
        run.LoseQi(Fix64.Ten);
        Assert.Equal(qi - Fix64.Ten, run.qi);
    }
}
