using Yearlight.Core.Numerics;
using Yearlight.Data.Fighters;
using Yearlight.Fighters.Actions;
using Yearlight.Fighters.Areas;
using Yearlight.Fixtures;

namespace Yearlight.Fighters;

/// <summary>Attacks on their whole way: key, clip, event, area, collision, defender.</summary>
public sealed class AttackTests
{
    private const string Punch = """
        { "eventParams": [
            { "id": "hit",   "paramList": { "hitList": [ { "hitType": "Punch", "power": 40, "hurtTime": 0.5, "hitVector": [2, 0] } ] } },
            { "id": "thrice", "paramList": { "hitList": [ { "power": 10, "maxHits": 3, "hitGap": 0.1, "hurtTime": 0.5,
                "specialHitList": [ { "tag": "First", "power": 20 }, { "tag": "Last", "power": 50 } ] } ] } },
            { "id": "next",  "paramList": { "actionList": [ { "contActions": [ { "type": "Attack", "actionParam": { "action": "K2A" } } ] } ] } } ],
          "frameAreas": [
            { "clipName": "K1A",  "frameAreas": [ { "areaName": "hitArea", "enableList": [ { "time": 0.1, "pos": [1, 1.2], "scale": [1.4, 0.6] } ], "disableTimeList": [ 0.3 ] } ] },
            { "clipName": "ZH3A", "frameAreas": [ { "areaName": "hitArea", "enableList": [ { "time": 0.1, "pos": [1, 1.2], "scale": [1.4, 0.6] } ] } ] } ] }
        """;

    private static FighterAssetParam Boxer(string name) =>
        TestFighter.Make(name, [("K1A", 3, "hit"), ("K1A", 6, "next"), ("ZH3A", 3, "thrice")], Punch);

    /// <summary>One hit in the third frame of one clip.</summary>
    private static FighterAssetParam Striker(string clip, int power, string hitType) => TestFighter.Make("striker", [(clip, 3, "hit")], $$"""
        { "eventParams": [ { "id": "hit", "paramList": { "hitList": [ { "hitType": "{{hitType}}", "power": {{power}}, "hurtTime": 0.5, "HitAdvanceOptions": "{{(clip == "K1A" ? "None" : "IgnoreHitArea")}}" } ] } } ],
          "frameAreas": [ { "clipName": "{{clip}}", "frameAreas": [ { "areaName": "hitArea", "enableList": [ { "time": 0.1, "pos": [1, 1.2], "scale": [1.4, 0.6] } ] } ] } ] }
        """);

    private static (float Left, float Right) Life(HeadlessFight fight) => ((float)fight.Left.runData.hp, (float)fight.Right.runData.hp);

    private static HeadlessFight CloseBy() => new HeadlessFight(Boxer("left"), Boxer("right")).Place(0, 1.2f);

    [Fact]
    public void An_attack_strikes_once_in_the_frame_of_its_event_and_chains_from_then_on()
    {
        using HeadlessFight fight = CloseBy();
        FighterActionCtrl actions = fight.Left.Actions;
        fight.Hold("J").Run();
        Assert.False(actions.action.isActive(FighterActionType.Attack));      // starting any action closes all of them
        Assert.Equal(3, fight.RunUntil(() => fight.Right.state.isHurting));
        Assert.Equal((960f, 8f), ((float)fight.Right.runData.hp, (float)fight.Left.runData.qi));
        Assert.True(actions.IsJustHitTarget());
        fight.RunUntil(() => fight.Left.MC!.getCurrentStateName() == "K2A", atMost: 5);
        Assert.Equal(FighterActionState.ATTACK_2, fight.Left.state.actionState);
        Assert.Equal(960f, (float)fight.Right.runData.hp);
    }

    [Fact]
    public void A_held_key_repeats_nothing_while_its_clip_opened_no_chain()
    {
        using HeadlessFight fight = CloseBy();
        fight.Hold("W U").Run(5);
        Assert.Equal("ZH3A", fight.Left.MC!.getCurrentStateName());
        Fix64 time = fight.Left.MC.getCurRenderTime();
        fight.Run(3);
        Assert.True(fight.Left.MC.getCurRenderTime() > time);
    }

    [Fact]
    public void The_first_and_the_last_strike_of_a_hit_may_be_its_own()
    {
        using HeadlessFight fight = CloseBy();
        fight.Hold("W U").Run().Hold("");
        List<float> lost = [];
        float hp = 1000;
        for (int i = 0; i < 25; i++)
        {
            fight.Run();
            if ((float)fight.Right.runData.hp == hp) continue;
            lost.Add(hp - (float)fight.Right.runData.hp);
            hp = (float)fight.Right.runData.hp;
        }
        Assert.Equal([20f, 10f, 50f], lost);
    }

    [Fact]
    public void Two_attacks_from_the_front_clash_and_hurt_nobody()
    {
        using HeadlessFight fight = CloseBy();
        fight.Hold("J").HoldRight("J").Run().Hold("").HoldRight("").Run(8);
        Assert.Equal((1000f, 1000f), Life(fight));
        Assert.True(fight.Left.GetPos().X < fight.Right.GetPos().X - new Fix64(1.2f));      // both were thrown back
    }

    [Theory]
    [InlineData(150, 49)]
    [InlineData(49, 150)]
    public void Blows_too_different_to_clash_both_land(int left, int right)
    {
        using HeadlessFight fight = new HeadlessFight(Striker("K1A", left, "Punch"), Striker("K1A", right, "Punch")).Place(0, 1.2f);
        fight.Hold("J").HoldRight("J").Run(8);
        Assert.True(fight.Left.state.isHurting && fight.Right.state.isHurting);
        (float ofLeft, float ofRight) = Life(fight);
        Assert.Equal((float)left / right, (1000 - ofRight) / (1000 - ofLeft), 0.01f);
    }

    [Theory]
    [InlineData("Catch", "Catch", false, false)]
    [InlineData("Catch", "Punch", true, false)]
    [InlineData("Punch", "Catch", false, true)]
    public void A_grip_holds_nobody_who_strikes_or_grips_in_the_same_frame(string left, string right, bool isLeftHurt, bool isRightHurt)
    {
        using HeadlessFight fight = new HeadlessFight(Striker("THROW1A", 40, left), Striker("THROW1A", 40, right)).Place(0, 1.1f);
        fight.Hold("J D").HoldRight("J A").Run().Hold("").HoldRight("").Run(5);
        Assert.Equal((isLeftHurt, isRightHurt), (fight.Left.state.isHurting, fight.Right.state.isHurting));
    }

    [Fact]
    public void A_frozen_fight_deals_no_hits_and_deals_them_when_it_goes_on()
    {
        using HeadlessFight fight = CloseBy();
        fight.Hold("J").Run(3).Hold("");
        Engine.GameUtils.lockGameObjectTimeScale(fight.Left, Fix64.One);
        Engine.GameUtils.gameTimeScale = Fix64.Zero;
        fight.Run(3);
        Assert.NotNull(fight.Left.assetSprite!.runHitArea!.HitVO);
        Assert.Equal(1000f, (float)fight.Right.runData.hp);
        Engine.GameUtils.gameTimeScale = Fix64.One;
        fight.Run();
        Assert.Equal(960f, (float)fight.Right.runData.hp);
    }

    [Fact]
    public void A_reset_switches_the_attack_off_and_the_body_on()
    {
        using HeadlessFight fight = CloseBy();
        fight.Hold("J").Run(4);
        FighterHitLogicArea attack = fight.Left.assetSprite!.runHitArea!;
        Assert.True(attack.IsVUVActive);
        fight.Left.ResetAllStatus();
        Assert.False(attack.IsVUVActive);
        Assert.Null(attack.HitVO);
        Assert.True(fight.Left.assetSprite.runBodyArea!.IsVUVActive);
    }

    [Fact]
    public void An_action_whose_clip_is_missing_is_over_at_once()
    {
        using var fight = new HeadlessFight(TestFighter.Make("left", without: "intro"));
        fight.Left.Actions.intro();
        Assert.Equal(FighterActionState.NORNAL, fight.Left.state.actionState);
    }

    [Fact]
    public void The_clip_of_an_interrupted_action_ends_without_consequences()
    {
        using var fight = new HeadlessFight(right: TestFighter.Make("right", without: "hurt"));
        fight.HoldRight("J").Run(10).HoldRight("");
        Blow.From(fight.Left, hit => hit.HurtTime = Fix64.One).Hits(fight.Right);      // its attack's clip plays on
        fight.Run(12);
        Assert.True(fight.Right.state.isHurting);

        fight.RunUntil(() => !fight.Right.state.isHurting);
        fight.HoldRight("J").Run(2);
        Assert.Equal("K1A", fight.Right.MC!.getCurrentStateName());      // and starts anew
        Assert.True(fight.Right.MC.getCurRenderTime() < new Fix64(0.1f));
    }

    [Fact]
    public void A_throw_needs_somebody_close_in_front()
    {
        using HeadlessFight fight = CloseBy();
        fight.Place(0, 1.1f).Hold("J D").Run();
        Assert.Equal(FighterActionState.CATCH_ING, fight.Left.state.actionState);
        fight.Left.idle();
        fight.Hold("").Place(0, 3).Hold("J D").Run();
        Assert.Equal(FighterActionState.ATTACK_1, fight.Left.state.actionState);
    }

    [Theory]
    [InlineData("I", 99, 99, 0)]
    [InlineData("I", 150, 50, 100)]
    [InlineData("S I", 300, 0, 200)]
    public void A_super_move_costs_qi_and_fills_the_ghost_step(string keys, int qi, int left, int ghost)
    {
        using HeadlessFight fight = CloseBy();
        (fight.Left.runData.qi, fight.Left.runData.qiGhost) = (new Fix64(qi), Fix64.Zero);
        fight.Hold(keys).Run();
        Assert.Equal(left, (float)fight.Left.runData.qi);
        Assert.Equal(ghost, (float)fight.Left.runData.qiGhost, 0);
    }

    [Fact]
    public void A_super_move_waits_until_a_thrown_enemy_can_be_struck()
    {
        using HeadlessFight fight = CloseBy();
        fight.Left.runData.qi = new Fix64(100);
        Blow.From(fight.Left, hit => (hit.HurtType, hit.HitVector) = (HurtType.HurtFly, new Fix64Vector2(4, 4))).Hits(fight.Right);
        fight.Hold("I").RunUntil(() => fight.Left.state.actionState == FighterActionState.BISHA);
        Assert.Equal(AllowBeHitType.ANY, fight.Right.allowBeHit());
    }

    [Fact]
    public void An_air_attack_is_allowed_once_and_takes_the_air_jump()
    {
        using HeadlessFight fight = CloseBy();
        FighterAction table = fight.Left.Actions.action;
        fight.Hold("K").RunUntil(() => fight.Left.state.isInAir);
        fight.Hold("J").Run();
        Assert.Equal(FighterActionState.ATTACK_AIR, fight.Left.state.actionState);
        Assert.Equal((0, 0), (table.airHitTimes, table.airJumpTimes));
    }

    [Theory]
    [InlineData("U", "ZH1A")]
    [InlineData("I", "BS")]
    [InlineData("W U", "ZH3A")]
    public void A_key_held_while_landing_gives_the_move_of_the_ground(string keys, string clip)
    {
        using HeadlessFight fight = CloseBy();
        fight.Left.runData.qi = fight.Left.runData.qiMax;
        fight.Hold("K").RunUntil(() => fight.Left.state.isInAir);
        fight.Hold("").RunUntil(() => fight.Left.state.actionState == FighterActionState.TOUCHING_FLOOR);
        fight.Hold(keys).RunUntil(() => fight.Left.state.AttackIng());
        Assert.Equal(clip, fight.Left.MC!.getCurrentStateName());
    }
}
