using Yearlight.Battle;
using Yearlight.Battle.Effects;
using Yearlight.Core.Numerics;
using Yearlight.Data.Fighters;
using Yearlight.Engine;
using Yearlight.Engine.Events;
using Yearlight.Engine.Run;
using Yearlight.Fighters.Combat;
using Yearlight.Fixtures;

namespace Yearlight.Fighters;

public sealed class SpecialActionTests
{
    [Fact]
    public void A_ghost_step_moves_the_fighter_through_a_standing_world()
    {
        using var fight = new HeadlessFight();
        Fix64 start = fight.Left.GetPos().X;
        fight.Hold("S L").HoldRight("A").Run().Hold("");
        Assert.Equal(FighterActionState.GHOST_STEP, fight.Left.state.actionState);
        Assert.Equal((40f, 100f), ((float)fight.Left.runData.energy, (float)fight.Left.runData.qiGhost));
        Fix64 right = fight.Right.GetPos().X;
        fight.Run(10);
        Assert.Equal(right, fight.Right.GetPos().X);
        Assert.Equal(AllowBeHitType.NEVER, fight.Left.allowBeHit());
        Assert.Equal(6, fight.RunUntil(() => fight.Left.state.actionState != FighterActionState.GHOST_STEP));
        Assert.True(fight.Left.GetPos().X - start > Fix64.Two);
        fight.Run(2);
        Assert.Equal(Fix64.One, GameUtils.gameTimeScale);
        Assert.NotEqual(right, fight.Right.GetPos().X);
    }

    [Fact]
    public void An_exhausted_fighter_takes_no_ghost_step()
    {
        using var fight = new HeadlessFight();
        fight.Left.runData.energy = Fix64.Ten;
        fight.Hold("S L").RunUntil(() => fight.Left.runData.energyOver, atMost: 3);
        fight.RunUntil(() => fight.Left.state.actionState != FighterActionState.GHOST_STEP);
        fight.Run(3);
        Assert.NotEqual(FighterActionState.GHOST_STEP, fight.Left.state.actionState);
        Assert.InRange((float)fight.Left.runData.qiGhost, 100f, 102f);
    }

    [Fact]
    public void A_transformed_fighter_keeps_gauges_and_identity_and_the_designs_stay_as_they_were()
    {
        FighterAssetParam storm = TestFighter.Make("storm"), first = TestFighter.Make("left");
        first.zelTor = storm;
        using var fight = new HeadlessFight(first);
        FighterBaseParam identity = fight.Left.BaseData!, design = storm.BaseData!;
        (fight.Left.runData.qi, fight.Left.runData.hp) = (new Fix64(300), new Fix64(444));
        fight.Hold("J K").Run().Hold("");
        Assert.Equal(FighterActionState.ZEL_TOR_ING, fight.Left.state.actionState);
        fight.RunUntil(() => fight.Left.param == storm);
        Assert.Equal((444f, 0f), ((float)fight.Left.runData.hp, (float)fight.Left.runData.qi));
        Assert.Same(identity, fight.Left.BaseData);
        Assert.Same(design, storm.BaseData);
        fight.RunUntil(() => fight.Left.state.actionState == FighterActionState.NORNAL);
        Assert.Equal(2, GameCtrl.I.spritesCtrl.GetGameSprites().Count);
    }

    [Fact]
    public void A_transformed_fighter_goes_on_with_the_combo_until_its_victim_recovers()
    {
        FighterAssetParam first = TestFighter.Make("left");
        first.zelTor = TestFighter.Make("storm");
        using var fight = new HeadlessFight(first);
        fight.Left.runData.qi = new Fix64(300);
        Blow.From(fight.Left, hit => hit.HurtTime = new Fix64(5)).Hits(fight.Right);
        fight.Hold("J K").Run().Hold("").RunUntil(() => fight.Left.param == first.zelTor);
        Assert.Equal(1, fight.Left.runData.hits);
        fight.RunUntil(() => !fight.Right.state.isHurting);
        Assert.Equal(0, fight.Left.runData.hits);
    }

    [Fact]
    public void A_call_without_an_assist_costs_nothing_and_an_assist_keeps_its_callers_slot_until_it_leaves()
    {
        using var fight = new HeadlessFight();
        FightModeData game = GameRunModel.I.fightModeData;
        fight.Left.runData.qiFZ = Fix64.Hundred;
        game.playerGroup.assister = new FZAssetParam { id = "broken" };
        fight.Hold("O").Run();
        Assert.Equal(100f, (float)fight.Left.runData.qiFZ);

        game.playerGroup.assister = TestFighter.MakeAssist("helper", hp: 50);
        fight.Run().Hold("");
        Assert.Equal(AssisterActionState.INTRO, fight.Left.state.assisterActionState);
        Assert.InRange((float)fight.Left.runData.qiFZ, 0, 1);
        FighterEffectMain assist = GameCtrl.I.spritesCtrl.getTeamSprites<FighterEffectMain>(TEAMID.P1)[0];
        Assert.False(assist.getVisible());      // before the effect it comes with
        fight.Run();
        Assert.True(assist.getVisible());
        HitVO hit = Blow.From(fight.Right);
        assist.beHit(hit, default);      // one that dies without being thrown has nothing more to show
        Assert.False(assist.isAlive);
        fight.RunUntil(() => !assist.IsActive, atMost: 30);
        Assert.Equal(AssisterActionState.NONE, fight.Left.state.assisterActionState);
        game.playerGroup.assister = null;
    }

    [Theory]
    [InlineData(SeriesType.CORVAN, 0f)]
    [InlineData(SeriesType.SELLUM, 4f)]
    public void Breaking_out_of_a_combo_costs_qi_and_differs_by_people(SeriesType people, float moved)
    {
        FighterAssetParam right = TestFighter.Make("right");
        right.BaseData!.seriesType = people;
        using var fight = new HeadlessFight(right: right);
        fight.Right.runData.qi = Fix64.Hundred;
        Blow.From(fight.Left, hit => (hit.HurtTime, hit.HitVector) = (Fix64.Two, default)).Hits(fight.Right);
        Fix64 at = fight.Right.GetPos().X;
        fight.HoldRight("O").Run().HoldRight("");
        Assert.Equal(10f, (float)fight.Right.runData.qi);      // what the hit gave
        Assert.Equal(moved, MathF.Abs((float)(fight.Right.GetPos().X - at)), 1);
        fight.Run(40);
        Assert.Equal(FighterActionState.NORNAL, fight.Right.state.actionState);
        Assert.True(fight.Right.controlAble);
        Assert.Equal(Fix64.One, GameUtils.gameTimeScale);
        Assert.Equal(people == SeriesType.CORVAN ? SteelBodyType.Heavy : SteelBodyType.None, fight.Right.state.steelBodyType);
    }

    [Fact]
    public void A_held_key_pays_for_one_burst_however_fast_the_blows_come()
    {
        FighterAssetParam right = TestFighter.Make("right");
        right.BaseData!.seriesType = SeriesType.CORVAN;
        using var fight = new HeadlessFight(right: right);
        fight.Right.runData.qi = new Fix64(300);
        fight.HoldRight("O");
        for (int frame = 0; frame < 10; frame++)
        {
            Blow.From(fight.Left, hit => hit.HurtTime = Fix64.Two).Hits(fight.Right);
            fight.Run();
        }
        Assert.InRange((float)fight.Right.runData.qi, 200, 220);      // later blows give a little back
    }

    [Fact]
    public void The_world_goes_on_when_a_fighter_vanishes_in_the_middle_of_its_substitution()
    {
        FighterAssetParam right = TestFighter.Make("right");
        using var fight = new HeadlessFight(right: right);
        fight.Right.runData.qi = Fix64.Hundred;
        Blow.From(fight.Left, hit => hit.HurtTime = Fix64.Two).Hits(fight.Right);
        fight.HoldRight("O").Run().HoldRight("");
        fight.Right.RemoveSelf();
        fight.Run(40);
        Assert.Equal(Fix64.One, GameUtils.gameTimeScale);
    }

    [Fact]
    public void A_dying_fighter_stays_dead_whatever_was_still_to_come()
    {
        using var fight = new HeadlessFight();
        fight.Right.getCtrl<Special.FighterSpecialActionCtrl>()!.energyExplore();
        Blow.From(fight.Left, hit => hit.Damage = new Fix64(2000)).Hits(fight.Right);
        bool dead = false;
        void Dead(FighterMain fighter, object? _) => dead = true;
        FighterEvent.listen(FighterEventType.DEAD, Dead);
        fight.RunUntil(() => dead);
        FighterEvent.unListen(FighterEventType.DEAD, Dead);
        Assert.Equal(FighterActionState.DEAD, fight.Right.state.actionState);
    }

    [Fact]
    public void A_landed_fighter_can_stand_up_at_once()
    {
        using var fight = new HeadlessFight();
        Blow.From(fight.Left, hit => (hit.HurtType, hit.HitVector) = (HurtType.HurtFly, new Fix64Vector2(4, 6))).Hits(fight.Right);
        fight.HoldRight("L").RunUntil(() => fight.Right.state.actionState == FighterActionState.FAST_STAND);
        fight.HoldRight("").RunUntil(() => fight.Right.state.actionState == FighterActionState.NORNAL, atMost: 14);
        Assert.Equal(AllowBeHitType.NEVER, fight.Right.allowBeHit());
    }

    [Fact]
    public void A_super_move_that_is_hit_away_gives_the_world_its_time_back()
    {
        using var fight = new HeadlessFight();
        EffectCtrl.I.bisha(fight.Left, false);
        fight.Run(2);
        Assert.Equal(Fix64.Zero, GameUtils.gameTimeScale);
        Blow.From(fight.Right).Hits(fight.Left);
        fight.Run(2);
        Assert.Equal(Fix64.One, GameUtils.gameTimeScale);
        EffectCtrl.I.bisha(fight.Left, false);
        fight.Left.idle();
        fight.Run(2);
        Assert.Equal(Fix64.One, GameUtils.gameTimeScale);
    }
}
