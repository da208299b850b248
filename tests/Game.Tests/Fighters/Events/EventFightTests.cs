using Yearlight.Battle;
using Yearlight.Core.Numerics;
using Yearlight.Data.Fighters;
using Yearlight.Engine.Assets;
using Yearlight.Fighters.Actions;
using Yearlight.Fighters.Bullets;
using Yearlight.Fixtures;
using Yearlight.Platform;

namespace Yearlight.Fighters.Events;

/// <summary>Whole moves, made of events alone.</summary>
public sealed class EventFightTests
{
    private const string Strike = """
        { "id": "strike", "paramList": { "hitList": [ { "hitType": "Punch", "power": 30, "hurtTime": 0.35, "hitVector": [3, 0] } ] } }
        """;

    private const string Areas = """
        "frameAreas": [ { "clipName": "K1A", "frameAreas": [
            { "areaName": "hitArea", "enableList": [ { "time": 0.1, "pos": [1.1, 1.2], "scale": [1.4, 0.6] } ], "disableTimeList": [ 0.3 ] } ] } ]
        """;

    [Fact]
    public void Holding_attack_strikes_and_goes_on_with_the_chain()
    {
        using HeadlessFight fight = Fight($$"""
            { "eventParams": [ {{Strike}},
                { "id": "chain", "paramList": { "actionList": [ { "contActions": [ { "type": "Attack", "actionParam": { "action": "K2A" } } ] } ] } } ],
              {{Areas}} }
            """, ("K1A", 3, "strike"), ("K1A", 8, "chain"));

        fight.Place(0, 1.3f).Hold("J");
        fight.RunUntil(() => fight.Right.state.isHurting, 10);
        fight.RunUntil(() => Clip(fight.Left) == "K2A", 10);

        Assert.Equal(new Fix64(970), fight.Right.runData.hp);
    }

    [Theory]
    [InlineData(1.3f, "ZH1A")]
    [InlineData(6, "K2A")]
    public void What_follows_a_strike_may_depend_on_whether_it_landed(float distance, string next)
    {
        using HeadlessFight fight = Fight($$"""
            { "eventParams": [ {{Strike}},
                { "id": "next", "conditionParamList": { "checkList": [ { "HitTargetCheck": "HIT" } ] },
                  "paramList": { "playList": [ { "playAction": { "action": "ZH1A" } } ] },
                  "elseParamList": { "playList": [ { "playAction": { "action": "K2A" } } ] } } ],
              {{Areas}} }
            """, ("K1A", 3, "strike"), ("K1A", 8, "next"));

        fight.Place(0, distance).Hold("J").Run(3).Hold("").Run(8);

        Assert.Equal(next, Clip(fight.Left));
    }

    [Fact]
    public void A_throw_takes_hold_of_whoever_comes_near_and_lets_go_when_it_ends()
    {
        using HeadlessFight fight = Fight("""
            { "eventParams": [
                { "id": "reach", "paramList": { "actionList": [ { "checkHitTargetAction": { "action": "THROW2A" } } ] } },
                { "id": "hold", "paramList": { "targetList": [ { "targetLockPosParam": { "enable": "Yes", "offset": [1, 0.5] } } ] } } ],
              "frameAreas": [ { "clipName": "K1A", "frameAreas": [
                { "areaName": "checkArea", "enableList": [ { "time": 0, "pos": [0.8, 1], "scale": [1.4, 1.7] } ] } ] } ] }
            """, ("K1A", 0, "reach"), ("THROW2A", 0, "hold"));

        fight.Place(0, 1.2f).Hold("J");
        fight.RunUntil(() => Clip(fight.Left) == "THROW2A", 10);
        fight.Hold("").Run(2);

        Assert.Equal(fight.Left.GetPos() + new Fix64Vector2(1, 0.5f), fight.Right.GetPos());
        fight.RunUntil(() => Clip(fight.Left) == "idle", 60);
        fight.RunUntil(() => fight.Right.GetPos().Y == Fix64.Zero, 60);
    }

    [Fact]
    public void A_super_move_stops_the_others_until_its_clip_ends_it()
    {
        using HeadlessFight fight = Fight("""
            { "eventParams": [
                { "id": "begin", "paramList": { "effectList": [ { "bisha": "Super" } ] } },
                { "id": "end", "paramList": { "effectList": [ { "bisha": "Finish" } ] } } ] }
            """, ("K1A", 0, "begin"), ("K1A", 8, "end"));

        fight.HoldRight("D").Run(3).Hold("J").Run(2);
        Fix64Vector2 frozen = fight.Right.GetPos();
        fight.Run(5);

        Assert.Equal(frozen, fight.Right.GetPos());
        fight.Run(6);
        Assert.NotEqual(frozen, fight.Right.GetPos());
    }

    [Fact]
    public void Bullets_fly_strike_and_are_cleared_by_their_own_side()
    {
        AssetIds.Provide<Platform.Objects.Template>(id => id == "test/shot" ? TestHelpers.Shot : null);
        using HeadlessFight fight = Fight("""
            { "eventParams": [
                { "id": "fire", "paramList": { "bulletList": [ { "prefab": "test/shot", "hitTimes": 1, "offset": [1, 1],
                    "speed": { "start": [10, 0], "limit": [10, 0] }, "hitEventParam": { "power": 40 } } ] } },
                { "id": "clear", "paramList": { "bulletList": [ { "removeAllBullets": true } ] } } ] }
            """, ("K1A", 0, "fire"), ("K2A", 0, "fire"), ("K2A", 3, "clear"));

        fight.Hold("J").Run(2).Hold("");
        BulletMain shot = Assert.Single(GameCtrl.I.spritesCtrl.getTeamSprites<BulletMain>(Engine.Run.TEAMID.P1));
        Assert.True(shot.GetPos().X > fight.Left.GetPos().X + Fix64.One);
        fight.RunUntil(() => fight.Right.runData.hp == new Fix64(960), 40);

        fight.RunUntil(() => Clip(fight.Left) == "idle");
        Do(fight.Left, "K2A");
        fight.Run(2);
        Assert.Single(GameCtrl.I.spritesCtrl.getTeamSprites<BulletMain>(Engine.Run.TEAMID.P1));
        fight.Run(4);
        Assert.Empty(GameCtrl.I.spritesCtrl.getTeamSprites<BulletMain>(Engine.Run.TEAMID.P1));
    }

    [Fact]
    public void Helpers_are_called_limited_steered_and_dismissed()
    {
        FighterEffectParam trap = TestHelpers.Trap;
        AssetIds.Provide<FighterEffectParam>(id => id == trap.id ? trap : null);
        using HeadlessFight fight = Fight("""
            { "eventParams": [
                { "id": "call", "paramList": { "fighterEffectList": [ { "fighterEffectParam": "test/trap", "limitCount": 1, "positionOffset": [2, 0],
                    "customParam": [ { "param": "charge", "type": "Assign", "value": "3" } ] } ] } },
                { "id": "steer", "advanceSet": { "executeTargetType": "FIGHTER_EFFECT", "executeTarget": "test/trap" },
                  "paramList": { "playList": [ { "playAction": { "action": "K2A" } } ], "ownerList": [ { "hp": -100 } ] } },
                { "id": "dismiss", "paramList": { "fighterEffectList": [ { "fighterEffectParam": "test/trap", "doEffectType": "Remove" } ] } } ] }
            """, ("K1A", 0, "call"), ("K1A", 1, "call"), ("K1A", 4, "steer"), ("K2A", 0, "dismiss"));

        fight.Place(0, 8).Hold("J").Run(3).Hold("");
        FighterEffectMain helper = Assert.Single(GameCtrl.I.spritesCtrl.getTeamSprites<FighterEffectMain>(Engine.Run.TEAMID.P1));
        Assert.Equal(new Fix64Vector2(2, 0), helper.GetPos());
        Assert.Equal("3", helper.customParamDict.Get("charge"));

        fight.Run(4);
        Assert.Equal("K2A", Clip(helper));
        Assert.Equal(new Fix64(900), fight.Left.runData.hp);

        Do(fight.Left, "K2A");
        fight.Run(2);
        Assert.Empty(GameCtrl.I.spritesCtrl.getTeamSprites<FighterEffectMain>(Engine.Run.TEAMID.P1));
    }

    [Fact]
    public void All_helpers_are_dismissed_though_one_asks_for_the_others_as_it_leaves()
    {
        FighterEffectParam trap = TestHelpers.Trap;
        AssetIds.Provide<FighterEffectParam>(id => id == trap.id ? trap : null);
        using HeadlessFight fight = Fight("""
            { "eventParams": [
                { "id": "call", "paramList": { "fighterEffectList": [ { "fighterEffectParam": "test/trap" } ] } },
                { "id": "dismiss", "paramList": { "fighterEffectList": [ { "fighterEffectParam": "test/trap", "doEffectType": "Remove" } ] } } ] }
            """, ("K1A", 0, "call"), ("K1A", 1, "call"), ("K2A", 0, "dismiss"));

        fight.Place(0, 8).Hold("J").Run(3).Hold("");
        List<FighterEffectMain> helpers = GameCtrl.I.spritesCtrl.getTeamSprites<FighterEffectMain>(Engine.Run.TEAMID.P1);
        Assert.Equal(2, helpers.Count);
        helpers[0].Owner.Add(new Leaving(() => fight.Left.Effects.ctrlFighterEffect(trap, "1")));

        Do(fight.Left, "K2A");
        fight.Run(2);
        Assert.Empty(GameCtrl.I.spritesCtrl.getTeamSprites<FighterEffectMain>(Engine.Run.TEAMID.P1));
    }

    [Fact]
    public void Groups_that_lead_back_to_themselves_run_once_and_are_reported_once()
    {
        List<string> errors = [];
        void Note(LogLevel level, string text)
        {
            if (level == LogLevel.Error) errors.Add(text);
        }

        using HeadlessFight fight = Fight("""
            { "eventParams": [
                { "id": "a", "paramList": { "propertyList": [ { "hp": -10 } ], "seniorList": [ { "eventParamGroups": [ { "id": "b" }, { "id": "nobody" } ] } ] } },
                { "id": "b", "paramList": { "seniorList": [ { "eventParamGroups": [ { "id": "a" } ] } ] } } ] }
            """, ("K1A", 0, "a"), ("K1A", 2, "a"));
        Log.Written += Note;
        fight.Hold("J").Run(5);
        Log.Written -= Note;

        Assert.Equal(new Fix64(980), fight.Left.runData.hp);
        Assert.Single(errors);
    }

    [Fact]
    public void A_running_clip_with_events_and_conditions_makes_no_garbage()
    {
        using HeadlessFight fight = Fight("""
            { "eventParams": [ { "id": "stay", "advanceSet": { "executeMode": "STAY_CLIP" }, "conditionLogicType": "OR",
                "conditionParamList": { "checkList": [ { "IsTargetInCheckArea": "Yes" } ], "targetList": [ { "posRangeX": [3, 4], "hpRange": [-1, -1], "qiRange": [-1, -1] } ],
                    "propertyList": [ { "propertyConditions": [ { "paramType": "HP", "matchType": "Less", "value": "500" } ] } ], "inputList": [ { "isHoldAnyKey": [ "W" ] } ] },
                "paramList": { "moveList": [ { "move": [1, 0] } ] },
                "elseParamList": { "moveList": [ { "stopMove": true } ], "targetList": [ { "moveToTarget": { "setY": { "enable": true } } } ] } } ] }
            """, ("idle", 0, "stay"));
        fight.Run(200);

        long before = GC.GetAllocatedBytesForCurrentThread();
        fight.Run(100);

        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    private static HeadlessFight Fight(string events, params (string Clip, int Frame, string Group)[] markers) =>
        new(TestFighter.Make("left", markers, events));

    private static string? Clip(BaseFighter fighter) => fighter.MC!.getCurrentStateName();

    private static void Do(FighterMain fighter, string clip)
    {
        DoActionParamVO request = DoActionParamVO.Create(clip);
        request.BreakDoingAction = true;
        fighter.Actions.doAction(request);
    }

    private sealed class Leaving(Action call) : Platform.Objects.Component
    {
        protected override void Disabled() => call();
    }
}
