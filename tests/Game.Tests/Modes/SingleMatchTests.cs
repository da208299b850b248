using Yearlight.App.FightHud;
using Yearlight.Battle;
using Yearlight.Battle.Effects;
using Yearlight.Core.Collections;
using Yearlight.Core.Numerics;
using Yearlight.Data.Events;
using Yearlight.Data.Fighters;
using Yearlight.Fighters.Bullets;
using Yearlight.Fighters.Combat;
using Yearlight.Fighters.Events;
using Yearlight.Modes.Versus;
using Yearlight.Platform.Ui;
using Yearlight.Player.Profile;
using Yearlight.Player.Saves;

namespace Yearlight.Modes;

public sealed class SingleMatchTests
{
    [Fact]
    public void Two_won_rounds_win_the_match_and_each_round_begins_afresh()
    {
        using MatchFixture match = new(new SingleGameCtrl());
        Assert.False(match.Left.controlAble);
        match.RunTo(RenderStatus.RUNNING);
        Assert.True(match.Left.controlAble && match.Left.allowLoseHp);

        match.Left.runData.hp = new Fix64(300);
        MatchFixture.Kill(match.Right);
        match.RunTo(RenderStatus.END_ING);
        match.RunTo(RenderStatus.RUNNING);
        Assert.Equal((1, 0), (match.Data.playerGroup.winCount, match.Data.enemyGroup.winCount));
        Assert.Equal(match.Left.runData.hpMax, match.Left.runData.hp);
        Assert.True(match.Right.isAlive);

        MatchFixture.Kill(match.Right);
        match.RunTo(RenderStatus.NO_RUNNING);
        Assert.True(match.Data is { gameFinished: true, playerWin: true });
        Assert.Equal(1, match.Data.playerGroup.perfectCount);
    }

    [Fact]
    public void A_match_that_is_over_stands_in_the_players_save_as_one_fight()
    {
        using MatchFixture match = new(new SingleGameCtrl());
        match.RunTo(RenderStatus.RUNNING);
        for (int i = 0; i < 3; i++) match.Left.runData.addHits();
        match.Win();
        FighterStatisticsVO left = Assert.Single(SaveUtil.Load<PlayerSaveVO>(SaveUtil.SaveType.PLAYER_DATA)!.statistics!.fighterStatistics);
        Assert.Equal(("left", 1, 1, 0, 3), (left.fighterId, left.useCount, left.winCount, left.loseCount, left.maxHits));
    }

    [Theory]
    [InlineData(500, 400, 1, 0)]
    [InlineData(400, 500, 0, 1)]
    [InlineData(500, 500, 1, 1)]
    public void When_the_time_is_over_more_life_wins_and_equal_life_helps_both(int left, int right, int leftWins, int rightWins)
    {
        using MatchFixture match = new(new SingleGameCtrl(), roundTime: 2);
        match.RunTo(RenderStatus.RUNNING);
        match.Left.runData.hp = new Fix64(left);
        match.Right.runData.hp = new Fix64(right);
        match.RunTo(RenderStatus.START_ING);
        Assert.Equal((leftWins, rightWins), (match.Data.playerGroup.winCount, match.Data.enemyGroup.winCount));
    }

    [Fact]
    public void A_shot_that_flies_when_the_round_is_decided_does_not_hang_in_the_air()
    {
        using MatchFixture match = new(new SingleGameCtrl());
        match.RunTo(RenderStatus.RUNNING);
        BulletEventParam shot = new() { prefab = TestHelpers.Shot, speed = new BulletSpeedVO { start = new(1, 0) }, hitTimes = 1 };
        BulletMain bullet = GameFactory.createBullet(shot, new GameMap<HitTag, HitVO>(), match.Left, match.Left.GetPos())!;
        GameCtrl.I.spritesCtrl.addGameSprite(bullet, match.Left.getTeam());
        MatchFixture.Kill(match.Right);
        EffectCtrl.I!.freeze(2);
        match.Run(2);
        Assert.False(bullet.IsActive);
    }

    [Fact]
    public void A_draw_at_one_all_is_fought_again()
    {
        using MatchFixture match = new(new SingleGameCtrl());
        match.RunTo(RenderStatus.RUNNING);
        match.Data.playerGroup.winCount = match.Data.enemyGroup.winCount = 1;
        match.Right.isAlive = false;
        MatchFixture.Kill(match.Left);
        match.RunTo(RenderStatus.START_ING);
        Assert.Equal((1, 1, false), (match.Data.playerGroup.winCount, match.Data.enemyGroup.winCount, match.Data.gameFinished));
    }

    [Theory]
    [InlineData(1, 0, -1)]
    [InlineData(0, 1, 1)]
    public void A_draw_that_ends_the_match_also_names_who_has_won_it(int leftWins, int rightWins, int side)
    {
        using MatchFixture match = new(new SingleGameCtrl());
        match.RunTo(RenderStatus.RUNNING);
        FightUICtrl display = new();
        GameCtrl.I.UICtrl = display;
        (match.Data.playerGroup.winCount, match.Data.enemyGroup.winCount) = (leftWins, rightWins);
        match.Right.isAlive = false;
        MatchFixture.Kill(match.Left);
        match.RunTo(RenderStatus.NO_RUNNING);
        Assert.Contains(display.wordsCtrl.FindAll<Image>(inactiveToo: true), word => Math.Sign(word.Position.X) == side);
    }
}
