using Yearlight.Core.Numerics;
using Yearlight.Data.Fighters;
using Yearlight.Fighters.Combat;
using Yearlight.Fixtures;

namespace Yearlight.Fighters;

public sealed class BuffTests
{
    [Theory]
    [InlineData(HitType.Fire, 300, -20f, 1f, 1f)]
    [InlineData(HitType.Fire, 10, -2f, 1f, 1f)]
    [InlineData(HitType.Poision, 10, -10f, 1f, 1f)]
    [InlineData(HitType.Ice, 10, 0f, 0.6f, 1f)]
    [InlineData(HitType.Thunder, 10, 0f, 1f, 0.9f)]
    public void Elements_leave_something_behind_for_a_while(HitType type, int damage, float hpPerSecond, float speed, float defence)
    {
        using var fight = new HeadlessFight();
        Blow.From(fight.Left, hit => (hit.HitType, hit.Damage) = (type, new Fix64(damage))).Hits(fight.Right);
        FighterRunVO run = fight.Right.runData;
        Assert.Equal((hpPerSecond, speed, defence), ((float)run.addOrLoseHp, (float)run.speedRate, (float)run.defenseRate));
        fight.Run(215);
        Assert.Equal((0f, 1f, 1f), ((float)run.addOrLoseHp, (float)run.speedRate, (float)run.defenseRate));
    }

    [Fact]
    public void A_second_buff_of_a_type_only_lengthens_the_first()
    {
        using var fight = new HeadlessFight();
        FighterBuffCtrl buffs = fight.Left.Buffs;
        buffs.AddBuff(new FighterBuffVO(BuffType.POWER, 1.5f, Fix64.One));
        buffs.AddBuff(new FighterBuffVO(BuffType.POWER, 3f, Fix64.Two));
        Assert.Equal(1.5f, (float)fight.Left.runData.powerRate);
        fight.Run(60);
        Assert.True(buffs.hasBuff(BuffType.POWER));
        fight.Run(2);
        Assert.Equal(1f, (float)fight.Left.runData.powerRate);
    }

    [Fact]
    public void Idle_ends_a_lasting_steel_body_and_leaves_a_timed_one()
    {
        using var fight = new HeadlessFight();
        FighterBuffCtrl buffs = fight.Left.Buffs;
        buffs.AddBuff(new FighterBuffVO(BuffType.STEEL_BODY, SteelBodyType.Heavy));
        fight.Left.idle();
        Assert.Equal(SteelBodyType.None, fight.Left.state.steelBodyType);
        buffs.AddBuff(new FighterBuffVO(BuffType.STEEL_BODY, SteelBodyType.Heavy, Fix64.Two));
        fight.Left.idle();
        Assert.Equal(SteelBodyType.Heavy, fight.Left.state.steelBodyType);
    }
}
