using Yearlight.Battle;
using Yearlight.Core.Numerics;
using Yearlight.Data.Challenge;
using Yearlight.Data.Fighters;
using Yearlight.Fighters;
using Yearlight.Input.Computer;
using static Yearlight.Modes.Challenge.ChallengeFixture;

namespace Yearlight.Modes.Challenge;

public sealed class WaveTests
{
    [Fact]
    public void One_enemy_comes_in_each_frame_and_a_beaten_wave_brings_the_next_one_after_five_seconds()
    {
        using ChallengeFixture run = new(MakeStage(ChallengeStageType.Normal, (20, [Some("wolf", 2), Some("bear")]), (20, [Some("wolf")])));
        Assert.Empty(run.Enemies);
        run.RunTo(RenderStatus.RUNNING);
        Assert.Single(run.Enemies);
        Assert.Equal(2, run.Run(1).Enemies.Count);
        Assert.Equal(["wolf", "wolf", "bear"], run.Run(5).Enemies.Select(enemy => enemy.BaseData!.id));

        run.RunSeconds(3);
        run.BeatAll();
        Assert.Empty(run.RunSeconds(4.8f).Enemies);
        Assert.Single(run.RunSeconds(0.5f).Enemies);
        Assert.Equal(2, run.Mode.GetStageCtrl()!.GetCurrentWaveIndex());
    }

    [Fact]
    public void The_next_wave_comes_in_its_time_whoever_is_still_there()
    {
        using ChallengeFixture run = new(MakeStage(ChallengeStageType.Normal, (3, [Some("wolf")]), (3, [Some("bear")])));
        run.RunTo(RenderStatus.RUNNING);
        run.RunSeconds(2.9f);
        Assert.Single(run.Enemies);
        Assert.Equal(2, run.RunSeconds(0.3f).Enemies.Count);
        Assert.True(run.RunSeconds(5).Mode.GetStageCtrl()!.GetNextWaveTime() < 0);     // the last wave has no end
        Assert.Equal(2, run.Enemies.Count);
    }

    [Fact]
    public void A_full_field_keeps_the_next_wave_waiting()
    {
        ChallengeStageConfig stage = MakeStage(ChallengeStageType.Normal, (3, [Some("wolf", 3)]), (3, [Some("bear")]));
        stage.maxAliveEnemyCount = 2;
        using ChallengeFixture run = new(stage);
        run.RunTo(RenderStatus.RUNNING);
        run.RunSeconds(6);
        run.Beat(run.Enemies[0]);
        Assert.Equal(2, run.RunSeconds(1).Enemies.Count);
        run.Beat(run.Enemies[0]);
        Assert.Equal(["wolf", "bear"], run.RunSeconds(1).Enemies.Select(enemy => enemy.BaseData!.id));
    }

    [Fact]
    public void The_two_nearest_fight_and_who_is_struck_down_gives_his_turn_to_the_next()
    {
        using ChallengeFixture run = new(MakeStage(ChallengeStageType.Normal, (60, [Some("wolf", 3)])));
        run.RunTo(RenderStatus.RUNNING);
        run.Run(5);
        for (int i = 0; i < 3; i++) run.Enemies[i].SetPos(run.Player.GetPos() + new Fix64Vector2(2 + 2 * i, 0));
        Assert.Equal([0, 0, 1], Places());
        run.Enemies[0].state.actionState = FighterActionState.HURT_DOWN;
        Assert.Equal([1, 0, 0], Places());

        IEnumerable<int> Places() => run.RunSeconds(0.6f).Enemies.Select(static enemy => enemy.Owner.Get<FighterAICtrl>()!.WaitingPlace);
    }

    [Theory]
    [InlineData(WaveRepeatType.BY_TIMES, 0, 3)]      // three batches of one
    [InlineData(WaveRepeatType.FOREVER, 2, 2)]       // no more than two alive
    [InlineData(WaveRepeatType.DISABLE, 0, 0)]
    public void Reinforcements_keep_to_their_number(WaveRepeatType type, int mostAlive, int expected)
    {
        ChallengeStageConfig stage = MakeStage(ChallengeStageType.Normal, (60, [Some("bear")]));
        stage.waves[0].repeats.Add(new WaveRepeatConfig { repeatType = type, repeatInterval = 1, maxRepeat = 3, maxAliveEnemyCount = mostAlive, enemies = [Some("wolf")] });
        using ChallengeFixture run = new(stage);
        run.RunTo(RenderStatus.RUNNING);
        Assert.Equal(expected, run.RunSeconds(8).Enemies.Count(enemy => enemy.BaseData!.id == "wolf"));
        if (mostAlive == 0) return;
        run.Beat(run.Enemies.Find(enemy => enemy.BaseData!.id == "wolf")!);
        Assert.Equal(expected, run.RunSeconds(1.2f).Enemies.Count(enemy => enemy.BaseData!.id == "wolf"));
    }

    [Fact]
    public void Who_calls_for_help_does_so_as_long_as_he_lives()
    {
        ChallengeStageConfig stage = MakeStage(ChallengeStageType.Normal, (60, [Some("bear"), Some("giant")]));
        stage.waves[0].repeats.Add(new WaveRepeatConfig { repeatType = WaveRepeatType.BY_ENEMY, byEnemyId = "giant", repeatInterval = 1, enemies = [Some("wolf")] });
        using ChallengeFixture run = new(stage);
        run.RunTo(RenderStatus.RUNNING);
        Assert.Equal(4, run.RunSeconds(2.5f).Enemies.Count);
        run.Beat(run.Enemies.Find(enemy => enemy.BaseData!.id == "giant")!);
        Assert.Equal(3, run.RunSeconds(5).Enemies.Count);
    }

    [Theory]
    [InlineData(EnemyType.Soldier, 500, 1, 750, 0.8f)]
    [InlineData(EnemyType.Soldier, 0, 2, 3000, 0.8f)]
    [InlineData(EnemyType.Elite, 0, 2, 3900, 1.2f)]
    public void Stage_and_wave_make_an_enemy_strong(EnemyType type, int hp, float multiplier, int expectedHp, float expectedPower)
    {
        EnemySpawnConfig enemy = new() { fighterId = "wolf", enemyType = type, hp = hp, hpMultiplier = multiplier, atkMultiplier = 2 };
        ChallengeStageConfig stage = MakeStage(ChallengeStageType.Normal, (20, [enemy]));
        (stage.enemyHpRate, stage.enemyAtkRate) = (1.5f, 0.4f);
        using ChallengeFixture run = new(stage);
        run.RunTo(RenderStatus.RUNNING);
        FighterMain made = run.Enemies[0];
        Assert.Equal((expectedHp, expectedHp), ((int)made.runData.hp, (int)made.runData.hpMax));
        Assert.Equal(expectedPower, (float)made.runData.powerAdd, 0.001f);
    }

    [Fact]
    public void A_stage_names_each_of_its_fighters_once()
    {
        ChallengeStageConfig stage = MakeStage(ChallengeStageType.Normal, (1, [Some("wolf"), Some("bear")]), (1, [Some("giant"), Some("wolf")]));
        stage.waves[0].repeats.Add(new WaveRepeatConfig { enemies = [Some("bear"), Some("hero")] });
        Assert.Equal(["wolf", "bear", "hero", "giant"], stage.GetAllEnemyIds());
    }
}
