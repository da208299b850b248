using Yearlight.Core.Numerics;
using Yearlight.Data.Fighters;
using Yearlight.Engine.Events;
using Yearlight.Fighters.Clips;
using Yearlight.Fighters.Combat;
using Yearlight.Fixtures;

namespace Yearlight.Fighters;

public sealed class HurtTests
{
    [Fact]
    public void A_hit_hurts_pushes_and_lets_go()
    {
        using var fight = new HeadlessFight();
        Fix64 start = fight.Right.GetPos().X;
        Blow.From(fight.Left).Hits(fight.Right);
        Assert.Equal(900f, (float)fight.Right.runData.hp);
        Assert.Equal(10f, (float)fight.Right.runData.qi);
        Assert.Equal(FighterActionState.HURT_ING, fight.Right.state.actionState);
        Assert.Equal(1, fight.Left.runData.hits);

        int frames = fight.RunUntil(() => fight.Right.state.actionState == FighterActionState.NORNAL);
        Assert.Equal(16, frames);
        Assert.True(fight.Right.GetPos().X > start);
        Assert.Equal(0, fight.Left.runData.hits);
        Assert.Equal(AllowBeHitType.NEVER, fight.Right.allowBeHit());      // for a moment more
        fight.Run(4);
        Assert.Equal(AllowBeHitType.ANY, fight.Right.allowBeHit());
    }

    [Theory]
    [InlineData(0, 1, 1)]
    [InlineData(100, 0.9f, 110)]
    [InlineData(100, 1.2f, 80)]
    public void Damage_follows_the_defence_rate_and_is_never_nothing(int damage, float rate, int lost)
    {
        using var fight = new HeadlessFight();
        fight.Right.runData.defenseRate = (Fix64)rate;
        Blow.From(fight.Left, hit => hit.Damage = new Fix64(damage)).Hits(fight.Right);
        Assert.Equal(1000f - lost, (float)fight.Right.runData.hp, 2);
    }

    [Fact]
    public void Striking_into_an_attack_hurts_more()
    {
        using var fight = new HeadlessFight();
        fight.HoldRight("J").Run();
        Blow.From(fight.Left).Hits(fight.Right);
        Assert.Equal(870f, (float)fight.Right.runData.hp, 2);
    }

    [Fact]
    public void A_thrown_fighter_flies_bounces_lies_and_gets_up()
    {
        using var fight = new HeadlessFight();
        Blow.From(fight.Left, hit => (hit.HurtType, hit.HitVector) = (HurtType.HurtFly, new Fix64Vector2(6, 12))).Hits(fight.Right);
        List<FighterActionState> seen = [];
        fight.RunUntil(() =>
        {
            FighterActionState now = fight.Right.state.actionState;
            if (seen.LastOrDefault() != now) seen.Add(now);
            return now == FighterActionState.NORNAL;
        });
        Assert.Equal(
        [
            FighterActionState.HURT_FLYING, FighterActionState.HURT_JUST_DOWN, FighterActionState.HURT_DOWN_TAN,
            FighterActionState.HURT_DOWN, FighterActionState.NORNAL,
        ], seen);
        Assert.Equal(Fix64.Zero, fight.Right.GetPos().Y);
        Assert.Equal(Fix64.M1, fight.Right.GetDir());
    }

    [Fact]
    public void A_launched_fighter_tumbles_through_the_air_and_is_hurt_on_his_feet_again()
    {
        using var fight = new HeadlessFight();
        Blow.From(fight.Left, hit => (hit.HurtTime, hit.HitVector) = (Fix64.Two, new Fix64Vector2(1, 13))).Hits(fight.Right);
        Assert.Equal("hurt", fight.Right.MC!.getCurrentStateName());
        fight.RunUntil(() => fight.Right.state.isInAir);
        fight.Run();
        Assert.Equal("hurt_fly", fight.Right.MC.getCurrentStateName());
        Blow.From(fight.Left, hit => (hit.Name, hit.HurtTime) = (new FrameId("K_AIR", new Fix64(0.1f)), Fix64.Two)).Hits(fight.Right);
        Assert.Equal("hurt_fly", fight.Right.MC.getCurrentStateName());
        fight.RunUntil(() => !fight.Right.state.isInAir);
        fight.Run();
        Assert.Equal(("hurt", true), (fight.Right.MC.getCurrentStateName(), fight.Right.state.isHurting));
    }

    [Fact]
    public void A_fighter_struck_down_does_not_bounce()
    {
        using var fight = new HeadlessFight();
        fight.Right.SetPos(new Fix64Vector2(3, 3));
        fight.Run(2);
        Blow.From(fight.Left, hit => (hit.HurtType, hit.HitVector) = (HurtType.HurtFly, new Fix64Vector2(1, -6))).Hits(fight.Right);
        fight.RunUntil(() => fight.Right.state.actionState == FighterActionState.HURT_JUST_DOWN);
        int frames = fight.RunUntil(() => fight.Right.state.actionState != FighterActionState.HURT_JUST_DOWN);
        Assert.Equal(FighterActionState.HURT_DOWN, fight.Right.state.actionState);
        Assert.InRange(frames, 1, 5);
    }

    [Fact]
    public void One_dies_once_and_lies_dead_in_the_end()
    {
        using var fight = new HeadlessFight();
        int deaths = 0, dead = 0;
        void Die(FighterMain fighter, object? _) => deaths++;
        void Dead(FighterMain fighter, object? _) => dead++;
        FighterEvent.listen(FighterEventType.DIE, Die);
        FighterEvent.listen(FighterEventType.DEAD, Dead);
        fight.Right.runData.hp = Fix64.Ten;
        fight.Right.state.steelBodyType = SteelBodyType.Lite;      // the armour's share kills, and the hit goes on as a hurt
        Blow.From(fight.Left).Hits(fight.Right);
        fight.Run(6);
        Blow.From(fight.Left).Hits(fight.Right);
        fight.RunUntil(() => dead > 0);
        FighterEvent.unListen(FighterEventType.DIE, Die);
        FighterEvent.unListen(FighterEventType.DEAD, Dead);
        Assert.Equal((1, 1), (deaths, dead));
        Assert.Equal(FighterActionState.DEAD, fight.Right.state.actionState);
        Assert.False(fight.Right.isAlive);
    }

    [Theory]
    [InlineData(4, 0.8f)]           // the hurt ends in the frame in which the fighter comes down
    [InlineData(8, 0.9f)]
    public void Who_dies_in_the_air_never_lands_on_his_feet(int up, float hurtTime)
    {
        using var fight = new HeadlessFight();
        Blow.From(fight.Left, hit => (hit.Damage, hit.HitVector, hit.HurtTime) = (new Fix64(5000), new Fix64Vector2(Fix64.One, new Fix64(up)), (Fix64)hurtTime)).Hits(fight.Right);
        fight.Run(400);
        Assert.Equal(FighterActionState.DEAD, fight.Right.state.actionState);
    }

    [Fact]
    public void While_training_nobody_dies()
    {
        using var fight = new HeadlessFight();
        fight.Right.Hurt.isAllowDie = false;
        Blow.From(fight.Left, hit => hit.Damage = new Fix64(5000)).Hits(fight.Right);
        Assert.True(fight.Right.isAlive);
        Assert.Equal(Fix64.Zero, fight.Right.runData.hp);
    }

    [Fact]
    public void A_hit_that_only_harms_sets_the_fighter_free_at_once()
    {
        using var fight = new HeadlessFight();
        Blow.From(fight.Left, hit => hit.HurtType = HurtType.None).Hits(fight.Right);
        Assert.Equal(900f, (float)fight.Right.runData.hp);
        fight.Run(2);
        Assert.Equal(FighterActionState.NORNAL, fight.Right.state.actionState);
        fight.Run(4);
        Assert.Equal(AllowBeHitType.ANY, fight.Right.allowBeHit());
    }

    [Fact]
    public void A_repeated_move_in_one_hurt_is_neutered()
    {
        using var fight = new HeadlessFight();
        Blow.From(fight.Left, hit => hit.HurtTime = new Fix64(2)).Hits(fight.Right);
        fight.Run(5);
        Blow.From(fight.Left, hit => hit.HurtTime = new Fix64(2)).Hits(fight.Right);      // the same move goes on
        Assert.Equal(800f, (float)fight.Right.runData.hp);
        fight.Run(5);
        fight.Left.idle();
        HitVO again = Blow.From(fight.Left);
        again.Hits(fight.Right);
        Assert.Equal(800f, (float)fight.Right.runData.hp);
        Assert.Equal((1, 25f), (again.maxHits, (float)again.HitVector.X));
    }

    [Theory]
    [InlineData(50, 50, false, 1f)]
    [InlineData(60, 100, false, 0.475f)]
    [InlineData(40, 100, false, 0f)]
    [InlineData(50, 50, true, 0f)]
    public void Weight_and_walls_decide_who_is_pushed(int attacker, int defender, bool atWall, float share)
    {
        using var fight = new HeadlessFight();
        if (atWall) fight.HoldRight("D").Run(60);
        fight.HoldRight("");
        (fight.Left.Weight, fight.Right.Weight) = (new Fix64(attacker), new Fix64(defender));
        Blow.From(fight.Left, hit => hit.HitVector = new Fix64Vector2(10, 0)).Hits(fight.Right);
        Assert.Equal(10 * share, (float)fight.Right.Movement.getForce().X, 2);
        Assert.Equal(-10 * (1 - share), (float)fight.Left.Movement.getForce().X, 2);
    }

    [Theory]
    [InlineData(SteelBodyType.Lite, SteelBodyType.None, false)]
    [InlineData(SteelBodyType.Lite, SteelBodyType.Lite, true)]
    [InlineData(SteelBodyType.Heavy, SteelBodyType.Lite, false)]
    [InlineData(SteelBodyType.Heavy, SteelBodyType.Heavy, true)]
    [InlineData(SteelBodyType.Over, SteelBodyType.Heavy, false)]
    public void A_steel_body_takes_what_does_not_pierce_it(SteelBodyType body, SteelBodyType strength, bool isHurt)
    {
        using var fight = new HeadlessFight();
        fight.Right.state.steelBodyType = body;
        Blow.From(fight.Left, hit => hit.IngoreSteelBody = strength).Hits(fight.Right);
        Assert.Equal(isHurt, fight.Right.state.isHurting);
        Assert.Equal(isHurt ? 900f : 950f, (float)fight.Right.runData.hp);
    }
}
