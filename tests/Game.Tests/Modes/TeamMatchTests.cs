using Yearlight.Battle;
using Yearlight.Core.Numerics;
using Yearlight.Data.Effects;
using Yearlight.Data.Events;
using Yearlight.Data.Fighters;
using Yearlight.Engine;
using Yearlight.Fighters;
using Yearlight.Input;
using Yearlight.Modes.Versus;

namespace Yearlight.Modes;

public sealed class TeamMatchTests
{
    [Fact]
    public void The_winner_stays_and_the_loser_is_replaced_until_a_side_has_nobody_left()
    {
        using MatchFixture match = Match();
        FighterMain winner = match.Left;
        winner.runData.hp = new Fix64(400);
        winner.runData.qi = new Fix64(120);

        PlayRound(match, match.Right);
        Assert.Same(winner, match.Left);
        Assert.Equal("right2", match.Right.BaseData!.id);
        Assert.Equal(600, (float)winner.runData.hp, 1f);              // no time was lost: 20 % of 1000
        Assert.Equal(new Fix64(120), winner.runData.qi);
        Assert.Equal((match.Mode.getMap()!.p1Pos, match.Mode.getMap()!.p2Pos), (match.Left.GetPos(), match.Right.GetPos()));

        PlayRound(match, match.Left);
        Assert.Equal(("left2", "right2"), (match.Left.BaseData!.id, match.Right.BaseData!.id));
        PlayRound(match, match.Right);
        Assert.Equal("right3", match.Right.BaseData!.id);

        MatchFixture.Kill(match.Right);
        match.RunTo(RenderStatus.NO_RUNNING);
        Assert.True(match.Data is { gameFinished: true, playerWin: true });
    }

    [Theory]
    [InlineData(SeriesType.SELLUM, 90)]
    [InlineData(SeriesType.CORVAN, 0)]
    public void A_newcomer_inherits_the_qi_of_his_own_people_only(SeriesType people, int qi)
    {
        using MatchFixture match = Match();
        match.Data.enemyGroup.GetFighter(0)!.BaseData!.seriesType = SeriesType.SELLUM;
        match.Data.enemyGroup.GetFighter(1)!.BaseData!.seriesType = people;
        match.Right.runData.qi = new Fix64(90);
        PlayRound(match, match.Right);
        Assert.Equal(new Fix64(qi), match.Right.runData.qi);
    }

    [Fact]
    public void After_a_draw_both_sides_send_their_next_and_the_last_draw_is_the_players()
    {
        using MatchFixture match = Match();
        for (int round = 1; round <= 3; round++)
        {
            Assert.Equal(($"left{round}", $"right{round}"), (match.Left.BaseData!.id, match.Right.BaseData!.id));
            match.Left.isAlive = false;
            MatchFixture.Kill(match.Right);
            if (round < 3) NextRound(match);
        }
        match.RunTo(RenderStatus.NO_RUNNING);
        Assert.True(match.Data is { gameFinished: true, playerWin: true });
    }

    [Fact]
    public void Who_skips_the_winners_pose_keeps_the_heal_and_gets_it_once()
    {
        using MatchFixture match = Match(roundTime: 0);
        match.Left.runData.hp = new Fix64(300);
        MatchFixture.Kill(match.Right);
        match.RunTo(RenderStatus.END_ING);
        match.Left.inputer = new ImpatientPlayer();
        match.RunTo(RenderStatus.START_ING);
        Assert.Equal(500, (float)match.Left.runData.hp, 1f);
    }

    private static MatchFixture Match(int roundTime = 60)
    {
        MatchFixture match = new(new TeamGameCtrl(), GameConst.GameMode.TEAM_VS_2P, roundTime, fighters: 3);
        match.RunTo(RenderStatus.RUNNING);
        return match;
    }

    private static void PlayRound(MatchFixture match, FighterMain loser)
    {
        MatchFixture.Kill(loser);
        NextRound(match);
    }

    private static void NextRound(MatchFixture match)
    {
        match.RunTo(RenderStatus.START_ING);
        match.RunTo(RenderStatus.RUNNING);
    }

    private sealed class ImpatientPlayer : IInput
    {
        public bool InputEnabled { get; set; }

        public InputKeyState getCurrentKeyState() => default!;

        public void Destroy() { }

        public void render() { }

        public bool Asks(InputQuery query) => false;

        public void Shake(ShakeStrengh strengh) { }

        public bool Skip() => true;

        public bool IsHold(FighterHoldInputType type) => false;
    }
}
