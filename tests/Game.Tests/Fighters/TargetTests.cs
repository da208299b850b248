using Yearlight.Battle;
using Yearlight.Core.Numerics;
using Yearlight.Data.Fighters;
using Yearlight.Engine;
using Yearlight.Engine.Models;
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

    /// <summary>One more on somebody's side.</summary>
    private static FighterMain Add(HeadlessFight fight, FighterMain friend, FighterAssetParam who)
    {
        FighterMain fighter = GameCtrl.I.spritesCtrl.addFighter(who, default, null, friend.getTeam())!;
        fighter.idle();
        return fighter;
    }

    [Fact]
    public void The_nearest_living_enemy_is_the_target_his_helpers_only_when_they_are_alone()
    {
        using var fight = new HeadlessFight(config: new GameConfigModel { autoDirectOnIdleHold = 0 });
        FighterTargetCtrl targets = fight.Right.Targets;
        Assert.Same(fight.Left, targets.getCurrentTarget());
        FighterEffectMain helper = Call(fight, TestFighter.MakeHelper("trap"));
        FighterMain third = Add(fight, fight.Left, TestFighter.Make("third"));
        fight.Place(2, 10);
        third.SetPos(new Fix64Vector2(13, 0));
        fight.Run(2);
        Assert.Same(third, targets.getCurrentTarget());
        Assert.Equal(Fix64.One, fight.Right.GetDir());      // who stands about looks at him
        third.SetPos(new Fix64Vector2(18.2f, 0));           // hardly farther than the other one: he keeps the eye
        fight.Run(2);
        Assert.Same(third, targets.getCurrentTarget());

        fight.Left.isAlive = third.isAlive = false;
        targets.updateTargets();
        Assert.Same(helper, targets.getCurrentTarget());
        fight.Right.setTeam(null);
        targets.updateTargets();
        Assert.Null(targets.getCurrentTarget());
    }

    [Fact]
    public void A_super_out_of_a_walk_goes_to_whom_the_fighter_has_walked_up_to()
    {
        using var fight = new HeadlessFight(TestFighter.Make("left", [("BS", 1, "turn")],
            """{"eventParams":[{"id":"turn","paramList":{"targetList":[{"setDirectToTarget":true}]}}]}"""));
        fight.Place(10, 8.5f);
        FighterMain third = Add(fight, fight.Right, TestFighter.Make("third"));
        third.SetPos(new Fix64Vector2(15, 0));
        fight.Left.runData.MaxQi();
        fight.Run(2).Hold("D").RunUntil(() => fight.Left.GetPos().X > new Fix64(14));
        fight.Hold("D I").Run(5);
        Assert.Equal((FighterActionState.BISHA, Fix64.One), (fight.Left.state.actionState, fight.Left.GetDir()));
        Assert.Same(third, fight.Left.Targets.getCurrentTarget());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_throw_holds_the_fighter_whom_it_grips_whoever_was_the_target(bool hasFriend)
    {
        using var fight = new HeadlessFight(TestFighter.Make("left", [("THROW1A", 1, "hold")],
            """{"eventParams":[{"id":"hold","paramList":{"targetList":[{"targetLockPosParam":{"enable":"Yes","offset":[1,0]}}]}}]}"""));
        if (hasFriend) GameCtrl.I.spritesCtrl.addAssister(TestFighter.MakeAssist("friend", hp: 50), fight.Right, default)!.SetPos(new Fix64Vector2(10.9f, 0));
        FighterMain third = Add(fight, fight.Right, TestFighter.Make("third"));
        fight.Place(10, 8.8f);
        third.SetPos(new Fix64Vector2(11.1f, 0));
        fight.Right.tempNoHurt(Fix64.One, waitIdle: false);      // cannot be gripped now
        fight.Left.SetDir(Fix64.One);
        fight.Hold("J D").Run(5);
        Assert.Equal(FighterActionState.CATCH_ING, fight.Left.state.actionState);
        Assert.Equal(8.8f, (float)fight.Right.GetPos().X, 1);
        Assert.Equal(11f, (float)third.GetPos().X, 1);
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
    public void Who_is_thrown_by_one_enemy_while_another_still_holds_him_comes_down()
    {
        using var fight = new HeadlessFight();
        FighterMain third = Add(fight, fight.Right, TestFighter.Make("third"));
        Blow.From(third, hit => hit.HurtType = HurtType.HurtFly).Hits(fight.Left);
        fight.Right.Targets.LockTargetPosition(new LockTargetVO { offset = new Fix64Vector2(1, 0) });
        fight.Run(12);
        fight.Right.Targets.EndLockTargetPosition();
        fight.RunUntil(() => fight.Left.state.actionState == FighterActionState.NORNAL);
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
