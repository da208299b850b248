using Yearlight.Battle.Stage;
using Yearlight.Core.Numerics;
using Yearlight.Data.Fighters;
using Yearlight.Engine;
using Yearlight.Fighters.Actions;
using Yearlight.Fighters.Movement;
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

    [Fact]
    public void A_jump_rises_falls_lands_and_ends_in_idle()
    {
        using var fight = new HeadlessFight();
        fight.Hold("K").RunUntil(() => fight.Left.state.isInAir);
        fight.Hold("");
        Assert.Equal(FighterActionState.JUMP_ING, fight.Left.state.actionState);

        float top = 0;
        int airborne = fight.RunUntil(() =>
        {
            top = Math.Max(top, (float)fight.Left.GetPos().Y);
            return !fight.Left.state.isInAir;
        });
        Assert.InRange(top, 3.5f, 5f);
        Assert.InRange(airborne, 20, 40);
        fight.Run();
        Assert.Equal(FighterActionState.TOUCHING_FLOOR, fight.Left.state.actionState);
        fight.RunUntil(() => fight.Left.state.actionState == FighterActionState.NORNAL, atMost: 8);
        Assert.Equal(Fix64.Zero, fight.Left.GetPos().Y);
    }

    [Fact]
    public void A_held_jump_starts_the_air_jump_when_the_lock_ends_and_only_once()
    {
        using var fight = new HeadlessFight();
        FighterAction table = fight.Left.Actions.action;
        fight.Hold("K").RunUntil(() => fight.Left.state.isInAir);
        int locked = fight.RunUntil(() => table.airJumpTimes == 0);
        Assert.InRange(locked, 15, 17);      // half a second
        fight.RunUntil(() => !fight.Left.state.isInAir);
        Assert.Equal(0, table.airJumpTimes);
    }

    [Fact]
    public void Gravity_grows_from_frame_to_frame_and_vanishes_on_the_floor()
    {
        using var fight = new HeadlessFight();
        fight.Left.SetPos(new Fix64Vector2(0, 28));
        FighterMoveLogic movement = fight.Left.Movement.moveLogic;
        fight.Run(2);
        float speed = (float)movement.GetCurrentVelocity().Y;
        fight.Run();
        Assert.Equal(-1.4f, (float)movement.GetCurrentVelocity().Y - speed, 3);
        fight.Run(30);
        Assert.Equal(-30.8f, (float)movement.GetCurrentVelocity().Y, 2);
        fight.RunUntil(() => !fight.Left.state.isInAir);
        Assert.Equal(0f, (float)movement.GetCurrentVelocity().Y);
    }

    [Fact]
    public void A_platform_carries_who_comes_from_above_and_lets_go_downwards()
    {
        using var fight = new HeadlessFight(stage: new MapFile { platforms = [new MapFile.Platform { x = -2.5f, y = 2, width = 4 }] });
        fight.Run();
        fight.Hold("K").RunUntil(() => fight.Left.state.isInAir);
        fight.Hold("").RunUntil(() => !fight.Left.state.isInAir);
        Assert.Equal(2f, (float)fight.Left.GetPos().Y, 1);

        fight.RunUntil(() => fight.Left.state.actionState == FighterActionState.NORNAL);
        fight.Hold("S K").RunUntil(() => fight.Left.state.isInAir, atMost: 10);
        fight.Hold("").RunUntil(() => !fight.Left.state.isInAir);
        Assert.Equal(0f, (float)fight.Left.GetPos().Y);
    }

    [Fact]
    public void Fighters_of_two_sides_push_each_other_and_stop_at_the_wall()
    {
        using var fight = new HeadlessFight();
        fight.Hold("D").HoldRight("D").Run(200);
        Assert.True(fight.Left.GetPos().X < fight.Right.GetPos().X);
        Assert.InRange((float)fight.Right.GetPos().X, 17f, 18f);
    }

    [Fact]
    public void While_the_fight_is_frozen_nobody_moves_but_the_one_whose_time_is_locked()
    {
        using var fight = new HeadlessFight();
        GameUtils.gameTimeScale = Fix64.Zero;
        GameUtils.lockGameObjectTimeScale(fight.Left, Fix64.One);
        (Fix64 left, Fix64 right) = (fight.Left.GetPos().X, fight.Right.GetPos().X);
        fight.Hold("D").HoldRight("A").Run(5);
        Assert.True(fight.Left.GetPos().X > left);
        Assert.Equal(right, fight.Right.GetPos().X);
    }

    [Fact]
    public void A_dash_costs_energy_and_nothing_touches_the_fighter()
    {
        using var fight = new HeadlessFight();
        fight.Hold("L").Run();
        Assert.Equal(70f, (float)fight.Left.runData.energy);
        Assert.True(fight.Left.state.isDashing);
        Assert.Equal(AllowBeHitType.NEVER, fight.Left.allowBeHit());
        fight.Hold("").RunUntil(() => !fight.Left.state.isDashing);
        Assert.Equal(AllowBeHitType.ANY, fight.Left.allowBeHit());
    }

    [Fact]
    public void An_idle_fighter_turns_to_its_enemy_after_a_while()
    {
        using var fight = new HeadlessFight();
        fight.Left.SetDir(Fix64.M1);
        int frames = fight.RunUntil(() => fight.Left.GetDir() == Fix64.One);
        Assert.InRange(frames, 59, 62);      // two seconds
    }
}
