using Yearlight.App.Kit;
using Yearlight.App.Kit.Dialogs;
using Yearlight.Battle;
using Yearlight.Core.Numerics;
using Yearlight.Data.Challenge;
using Yearlight.Data.Fighters;
using Yearlight.Engine.Assets;
using Yearlight.Fighters;
using Yearlight.Platform;
using Yearlight.Platform.Objects;
using static Yearlight.Modes.Challenge.ChallengeFixture;

namespace Yearlight.Modes.Challenge;

public sealed class StageRuleTests
{
    [Fact]
    public void A_stage_is_won_when_the_last_enemy_has_fallen()
    {
        using ChallengeFixture run = new(MakeStage(ChallengeStageType.Normal, (20, [Some("wolf")])));
        run.RunTo(RenderStatus.RUNNING);
        FighterMain last = run.Enemies[0];
        run.Beat(last, falls: false);
        Assert.Equal(RenderStatus.RUNNING, GameCtrl.I.renderGame());
        last.onDead();
        run.RunTo(RenderStatus.END_ING, 1);
        run.RunTo(RenderStatus.NO_RUNNING);
        Assert.Equal(FighterActionState.WIN, run.Player.state.actionState);
        Assert.False(run.Mode.PauseAble());
    }

    [Theory]
    [InlineData(0, 3)]          // as many as the waves send
    [InlineData(2, 2)]
    public void A_stage_that_counts_is_won_by_its_number(int target, int needed)
    {
        ChallengeStageConfig stage = MakeStage(ChallengeStageType.TimeLimitKill, (20, [Some("wolf", 3)]), (20, []));
        (stage.targetKillCount, stage.timeLimit) = (target, 60);
        using ChallengeFixture run = new(stage);
        run.RunTo(RenderStatus.RUNNING);
        run.Run(5);
        for (int beaten = 1; beaten <= needed; beaten++)
        {
            Assert.Equal(RenderStatus.RUNNING, GameCtrl.I.renderGame());
            run.Beat(run.Enemies[0], falls: false);
        }
        Assert.Equal(RenderStatus.END_ING, GameCtrl.I.renderGame());
    }

    [Theory]
    [InlineData(ChallengeStageType.TimeLimitSurvive, FighterActionState.WIN)]
    [InlineData(ChallengeStageType.Normal, FighterActionState.NORNAL)]
    public void The_end_of_the_time_saves_who_had_to_survive_and_beats_everybody_else(ChallengeStageType type, FighterActionState pose)
    {
        ChallengeStageConfig stage = MakeStage(type, (20, [Some("wolf")]), (20, [Some("wolf")]));
        stage.timeLimit = 3;
        using ChallengeFixture run = new(stage);
        run.RunTo(RenderStatus.RUNNING);
        run.RunSeconds(1);
        if (type == ChallengeStageType.TimeLimitSurvive) run.BeatAll();
        Assert.InRange(run.RunTo(RenderStatus.END_ING), 55, 65);
        run.RunTo(RenderStatus.NO_RUNNING);
        Assert.Equal(pose, run.Player.state.actionState);
    }

    [Fact]
    public void Who_is_knocked_out_just_before_the_end_has_not_survived()
    {
        ChallengeStageConfig stage = MakeStage(ChallengeStageType.TimeLimitSurvive, (20, [Some("wolf")]));
        stage.timeLimit = 2;
        using ChallengeFixture run = new(stage);
        run.RunTo(RenderStatus.RUNNING);
        run.RunSeconds(1.8f).Beat(run.Player, falls: false);
        run.RunSeconds(1);
        Assert.Equal(RenderStatus.RUNNING, GameCtrl.I.renderGame());
        run.Player.onDead();
        run.RunTo(RenderStatus.NO_RUNNING);
        Assert.False(run.Player.isAlive);
    }

    [Fact]
    public void The_fight_waits_while_a_boss_enters_and_while_he_falls()
    {
        ChallengeStageConfig stage = MakeStage(ChallengeStageType.Boss, (20, [Some("giant", type: EnemyType.Boss), Some("wolf")]));
        stage.timeLimit = 90;
        using ChallengeFixture run = new(stage);
        run.RunTo(RenderStatus.RUNNING);
        FighterMain boss = run.Enemies[0];
        Assert.Contains(boss, run.Mode.getPlayers());
        float left = run.Stage.remainingTime;
        run.RunTo(RenderStatus.FOCUS_ING, 1);
        Assert.InRange(run.RunTo(RenderStatus.RUNNING), 60, 200);
        Assert.Equal(left - 0.033f, run.Stage.remainingTime, 0.001f);

        run.Run(2);
        run.Beat(boss);
        Assert.DoesNotContain(boss, run.Mode.getPlayers());
        run.RunTo(RenderStatus.FOCUS_ING, 1);
        Assert.InRange(run.RunTo(RenderStatus.RUNNING), 120, 180);
        Assert.True(boss.IsActive);                                 // he stays where he lies
        run.BeatAll();
        run.RunTo(RenderStatus.END_ING, 1);
    }

    [Fact]
    public void The_player_gets_up_once()
    {
        using ChallengeFixture run = new(MakeStage(ChallengeStageType.Normal, (60, [Some("wolf")])));
        run.RunTo(RenderStatus.RUNNING);
        run.Beat(run.Player);
        run.RunTo(RenderStatus.END_ING, 1);
        Assert.True(run.Mode.UseRevive());
        Assert.True(run.Player is { isAlive: true, controlAble: true } && run.Player.runData.hpPercent == Fix64.One);
        run.RunTo(RenderStatus.RUNNING);
        Assert.False(run.Mode.UseRevive());
        run.Beat(run.Player);
        run.RunTo(RenderStatus.NO_RUNNING);
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(1, false)]          // he would lose again at once
    public void Only_who_has_time_left_is_asked_whether_to_get_up(int timeLimit, bool isAsked)
    {
        ChallengeStageConfig stage = MakeStage(ChallengeStageType.Normal, (60, [Some("wolf")]));
        stage.timeLimit = timeLimit;
        using ChallengeFixture run = new(stage);
        run.RunTo(RenderStatus.RUNNING);
        GameHost.I.World.Add(new SceneObject("GlobalUI", new GlobalUI()));
        if (timeLimit == 0) run.Beat(run.Player);
        run.RunTo(RenderStatus.END_ING);
        run.RunSeconds(10);
        Assert.Equal(isAsked, DialogManager.I!.IsShowingDialog());
    }

    [Fact]
    public void Who_gets_up_after_the_last_enemy_has_fallen_too_has_won()
    {
        using ChallengeFixture run = new(MakeStage(ChallengeStageType.Normal, (60, [Some("wolf")])));
        run.RunTo(RenderStatus.RUNNING);
        run.Beat(run.Player);
        run.Run(5);
        run.BeatAll();
        run.Mode.UseRevive();
        run.Run(300);
        Assert.Equal(FighterActionState.WIN, run.Player.state.actionState);
    }

    [Fact]
    public void A_transformed_enemy_is_still_the_one_to_beat()
    {
        using ChallengeFixture run = new(MakeStage(ChallengeStageType.Normal, (60, [Some("wolf")])));
        run.RunTo(RenderStatus.RUNNING);
        FighterMain other = GameCtrl.I.switchFighter(run.Enemies[0], AssetIds.Find<FighterAssetParam>("bear")!, isCopyProperty: true)!;
        Assert.True(run.Stage.IsEnemyAlive(other.getUUID()));
        Assert.Equal([run.Player], run.Mode.getPlayers());
        run.Beat(other);
        run.RunTo(RenderStatus.END_ING, 1);
    }

    [Fact]
    public void A_stage_without_waves_sends_nobody()
    {
        using ChallengeFixture run = new(MakeStage(ChallengeStageType.Normal));
        run.RunTo(RenderStatus.RUNNING);
        Assert.Empty(run.RunSeconds(1).Enemies);
    }
}
