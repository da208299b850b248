using Yearlight.Battle;
using Yearlight.Core.Numerics;
using Yearlight.Data.Fighters;
using Yearlight.Engine;
using Yearlight.Engine.Run;
using Yearlight.Fighters.Targets;
using Yearlight.Fixtures;

namespace Yearlight.Fighters;

public sealed class TargetTests
{
    private static FighterEffectMain Call(HeadlessFight fight, FighterEffectParam definition)
    {
        FighterEffectMain helper = GameCtrl.I.spritesCtrl.addFighterEffect(definition, fight.Left, new Fix64Vector2(1, 0))!;
        helper.startWithEffectParam(definition);
        return helper;
    }

    [Fact]
    public void The_living_enemy_that_came_first_is_the_target_and_a_fighter_without_a_side_has_none()
    {
        using var fight = new HeadlessFight();
        FighterTargetCtrl targets = fight.Left.Targets;
        Assert.Same(fight.Right, targets.getCurrentTarget());
        fight.Right.isAlive = false;
        targets.updateTargets();
        Assert.Null(targets.getCurrentTarget());
        fight.Left.setTeam(null);
        targets.updateTargets();
        Assert.Null(targets.getCurrentTarget());
    }

    [Fact]
    public void A_place_outside_of_the_stage_turns_over_to_the_targets_other_side()
    {
        using var fight = new HeadlessFight();
        fight.Place(10, 17);
        fight.Left.Targets.moveToTarget(new MoveToTargetVO { enabX = true, offset = new Fix64Vector2(2, 0), changeDirect = true });
        Assert.Equal(15f, (float)fight.Left.GetPos().X, 1);
        Assert.Equal(Fix64.One, fight.Left.GetDir());
    }

    [Fact]
    public void A_held_fighter_is_let_go_as_it_was()
    {
        using var fight = new HeadlessFight();
        FighterTargetCtrl targets = fight.Left.Targets;
        targets.LockTargetPosition(new LockTargetVO { offset = new Fix64Vector2(1, 1) });
        fight.Run(3);
        Assert.Equal(fight.Left.GetPos() + new Fix64Vector2(1, 1), fight.Right.GetPos());
        Assert.False(fight.Right.Movement.getApplyG());
        targets.LockTargetPosition(new LockTargetVO { offset = new Fix64Vector2(1, 2) });      // held up higher
        fight.Left.ResetAllStatus();
        Assert.True(fight.Right.Movement.getApplyG());
        Assert.False(fight.Right.isCross);
    }

    [Fact]
    public void Whom_somebody_holds_hangs_in_his_hand_and_stands_or_falls_when_let_go()
    {
        using var fight = new HeadlessFight();
        FighterTargetCtrl targets = fight.Left.Targets;
        Blow.From(fight.Left, hit => hit.HurtTime = Fix64.Ten).Hits(fight.Right);
        string? Clip() => fight.Right.MC!.getCurrentStateName();
        targets.LockTargetPosition(new LockTargetVO { offset = new Fix64Vector2(1, 0) });
        Assert.Equal("held", Clip());
        targets.EndLockTargetPosition();
        Assert.Equal("hurt", Clip());
        targets.LockTargetPosition(new LockTargetVO { offset = new Fix64Vector2(0, 2) });
        fight.Run(3);
        targets.EndLockTargetPosition();
        Assert.Equal("held", Clip());
        fight.Run(2);
        Assert.Equal("hurt_fly", Clip());
    }

    [Fact]
    public void A_helper_follows_its_owner_at_its_own_pace()
    {
        using var fight = new HeadlessFight();
        FighterEffectMain helper = Call(fight, TestFighter.MakeHelper("bird", bird => bird.isCross = true));
        helper.getCtrl<FighterOwnerCtrl>()!.followOwner(new FollowTargetVO { enabX = true, enabY = true, offset = new Fix64Vector2(-1, 2), followSpd = new Fix64Vector2(4, 0) });
        fight.Run();
        Assert.Equal(2f, (float)helper.GetPos().Y, 2);
        Assert.True(helper.GetPos().X > fight.Left.GetPos().X);
        fight.Run(60);
        Assert.Equal((float)fight.Left.GetPos().X - 1, (float)helper.GetPos().X, 1);
    }

    [Fact]
    public void A_helper_shares_its_owners_time_and_leaves_when_its_only_clip_is_over()
    {
        using var fight = new HeadlessFight();
        FighterEffectMain helper = Call(fight, TestFighter.MakeHelper("beam", beam => beam.sameAsOwnerRender = true, clip: "beam"));
        fight.Run(5);
        GameUtils.gameTimeScale = Fix64.Zero;
        fight.Run(30);
        Assert.True(helper.IsActive);
        GameUtils.lockGameObjectTimeScale(fight.Left, Fix64.One);
        fight.RunUntil(() => !helper.IsActive, atMost: 12);
        Assert.Equal(AllowBeHitType.NEVER, helper.allowBeHit());
    }

    [Fact]
    public void What_cannot_be_hit_stays_so_when_it_acts()
    {
        using var fight = new HeadlessFight();
        FighterEffectMain helper = Call(fight, TestFighter.MakeHelper("trap"));
        helper.ResetAllStatus();
        Assert.Equal(AllowBeHitType.NEVER, helper.allowBeHit());
        Assert.Equal(TEAMID.P1, helper.getTeam()!.id);
    }
}
