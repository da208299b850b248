using System.Text;
using Yearlight.Battle;
using Yearlight.Core.Numerics;
using Yearlight.Engine.Models;
using Yearlight.Fighters;
using Yearlight.Fixtures;
using Yearlight.Input.Computer;
using Yearlight.Platform;
using Yearlight.Platform.Assets;
using Yearlight.Platform.BehaviourTrees;
using static Yearlight.Data.Fighters.fighterAIConst;

namespace Yearlight.Input;

public sealed class OpponentTests : IDisposable
{
    public void Dispose() => FighterAICtrl.Chance = Random.Shared;

    /// <summary>The left fighter stands four units to the left of its idle target and has the usual rates of 100.</summary>
    [Theory]
    [InlineData("""{ "task": "FighterHasTarget" }""", true)]
    [InlineData("""{ "task": "FighterTargetDistance", "type": "LESS_THAN", "value": 3.9 }""", true)]
    [InlineData("""{ "task": "FighterTargetDistance", "type": "LESS_THAN", "value": 4 }""", false)]
    [InlineData("""{ "task": "FighterTargetDistance", "type": "LESS_THAN", "fighterDirectType": "FACE_LEFT" }""", false)]
    [InlineData("""{ "task": "FighterStateCheck" }""", true)]
    [InlineData("""{ "task": "FighterStateCheck", "returnFailure": false, "checkTargetState": true, "isAttacking": true }""", false)]
    [InlineData("""{ "task": "FighterActionRate" }""", true)]
    [InlineData("""{ "task": "FighterActionRate", "rateStart": 101, "rateEnd": 200 }""", false)]
    [InlineData("""{ "task": "FighterAttackRate" }""", false)]
    [InlineData("""{ "task": "FighterActionRateByTargetState", "NormalRate": [-1, -1], "returnFailure": true }""", true)]
    [InlineData("""{ "task": "TargetAttackRate" }""", false)]
    public void Conditions_tell_how_the_fight_stands(string task, bool holds)
    {
        using var fight = new HeadlessFight();
        fight.Place(-2, 2);
        TreeTask tree = Drive(fight.Left, AILevel.NONE, task);
        Assert.Equal(holds ? TreeStatus.Success : TreeStatus.Failure, tree.Tick());
    }

    [Fact]
    public void A_pressed_key_is_held_until_the_fighter_acts_and_then_released()
    {
        using var fight = new HeadlessFight();
        TreeTask tree = Drive(fight.Left, AILevel.NONE, """{ "task": "FighterStateAction", "actionState": "Attack", "holdTime": 0.1, "clearInputAfterAction": true }""");
        var keys = (AIInput)fight.Left.inputer!;

        Assert.Equal(TreeStatus.Running, tree.Tick());
        Assert.True(keys.attack());
        fight.Run(2);
        while (tree.Tick() == TreeStatus.Running) GameHost.I.Loop.Turn(0.02);
        Assert.True(fight.Left.state.AttackIng());
        Assert.False(keys.attack());
    }

    [Fact]
    public void A_key_that_the_opponent_lets_go_while_he_steers_nobody_is_up_afterwards()
    {
        using var fight = new HeadlessFight();
        Drive(fight.Left, AILevel.NONE, """
            { "sequence": [
              { "task": "FighterStateAction", "actionState": "HURT_BREAK", "holdTime": 0.1, "checkActionChange": false, "clearInputAfterAction": true },
              { "task": "FighterHoldAction" } ] }
            """);
        IInput keys = fight.Left.inputer!;
        fight.RunSteps(1);
        Assert.True(keys.hurtBreak());

        fight.Left.controlAble = false;
        fight.RunSteps(10);
        fight.Left.controlAble = true;
        Assert.False(keys.hurtBreak());
    }

    [Fact]
    public void The_strongest_opponent_beats_the_weakest()
    {
        using HeadlessFight fight = Duel(AILevel.VERY_EASY, AILevel.EXPERT);
        for (int frame = 0; frame < 60 * 60 && fight.Left.isAlive && fight.Right.isAlive; frame++) GameHost.I.Loop.Turn(1 / 60.0);
        Assert.Equal((false, true), (fight.Left.isAlive, fight.Right.isAlive));
    }

    [Fact]
    public void A_faster_screen_makes_no_opponent_stronger()
    {
        Assert.Equal(Play(60), Play(30));
        Assert.Equal(Play(60), Play(144));

        static (Fix64, Fix64, Fix64Vector2, Fix64Vector2) Play(double picturesPerSecond)
        {
            using HeadlessFight fight = Duel(AILevel.MEDIUM, AILevel.EXPERT);
            while (GameHost.I.Clock.StepCount < 350) GameHost.I.Loop.Turn(1 / picturesPerSecond);
            return (fight.Left.runData.hp, fight.Right.runData.hp, fight.Left.GetPos(), fight.Right.GetPos());
        }
    }

    [Fact]
    public void When_a_round_begins_the_opponent_needs_a_moment_to_see_it()
    {
        using var fight = new HeadlessFight();
        Drive(fight.Left, AILevel.NONE, """{ "task": "FighterStateAction", "actionState": "Attack", "holdTime": 0.1 }""");
        var keys = (AIInput)fight.Left.inputer!;
        fight.RunSteps(1);
        Assert.True(keys.attack());

        fight.Mode.Status = RenderStatus.START_ING;
        fight.RunSteps(2);
        fight.Mode.Status = RenderStatus.RUNNING;
        fight.RunSteps(20);
        Assert.False(keys.attack());
        fight.RunSteps(15);         // the hold of a level without entry is a second
        Assert.True(keys.attack());
    }

    /// <summary>Two opponents with the game's own thoughts, and the same luck each time.</summary>
    private static HeadlessFight Duel(AILevel left, AILevel right)
    {
        HeadlessFight fight = ContentFighters.Fight("raskel", "raskel");
        FighterAICtrl.Chance = new Random(1);
        GlobalModel.I.fighterAILevelConfigModel = OpponentDataTests.Levels();
        string tree = Encoding.UTF8.GetString(OpponentDataTests.Read("fighterAI.json"));
        Drive(fight.Left, left, tree);
        Drive(fight.Right, right, tree);
        return fight;
    }

    private static TreeTask Drive(FighterMain fighter, AILevel level, string tree)
    {
        fighter.inputer = new AIInput();
        GlobalModel.I.fighterAI = new TextAsset("tree", Encoding.UTF8.GetBytes(tree));
        var ai = fighter.Owner.GetOrAdd<FighterAICtrl>();
        ai.level = level;
        ai.enableAI();
        return fighter.Owner.Get<TreeRunner>()!.Root!;
    }
}
