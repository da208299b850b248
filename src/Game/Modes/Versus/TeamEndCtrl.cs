using Yearlight.Battle.Scenes;
using Yearlight.Engine.Run;
using Yearlight.Fighters;

namespace Yearlight.Modes.Versus;

/// <summary>Who loses a round is out. The winner stays and is healed; the match is over when a side has nobody left.</summary>
public class TeamEndCtrl(TeamGameCtrl mode) : RoundEndCtrl(mode)
{
    private static readonly Fix64 Heal = new(0.2f), LeastHeal = new(0.05f);

    protected override float KnockOutSeconds => 4;

    /// <summary>The heal is no pose: whoever skips that keeps it.</summary>
    protected override Func<bool>[] Reward => [CallNext, HealWinner];

    /// <summary>Nobody while the round still runs.</summary>
    public FighterMain? getWinner() => _winner;

    /// <summary>When the last two fall together, each side has won.</summary>
    protected override bool HasWon(FighterGoupVO group, FighterGoupVO other) => other.GetNextFighter() == null;

    protected override void CountRound()
    {
        if (_winner != _p1 || _drawGame) FightData.playerGroup.lostCurrentFighter();
        if (_winner != _p2 || _drawGame) FightData.enemyGroup.lostCurrentFighter();
        CountForPlayer(!_drawGame && _winner == _p1, !_drawGame && _winner == _p2);
        mode.LastWinTeam = _winner?.getTeam();
        FightData.gameFinished = FightData.playerGroup.GetNextFighter() == null || FightData.enemyGroup.GetNextFighter() == null;
        if (!FightData.gameFinished) GameCommonLogic.RoundFinishBGM(mode.LastWinTeam);
    }

    /// <summary>Loads the next fighter's pictures so late that nothing lets go of them before he enters.</summary>
    private static bool CallNext()
    {
        if (!FightData.gameFinished) FightPictures.LoadNext(FightData);
        return true;
    }

    /// <summary>The more time was left, the more life comes back.</summary>
    private bool HealWinner()
    {
        if (_winner == null) return true;
        FightScreen.Hud?.showBar(animate: true);
        FighterRunVO run = _winner.runData;
        run.hp += Fix64.Max(run.hpMax * Heal * new Fix64(mode.getGameTimeRate()), run.hpMax * LeastHeal);
        return true;
    }
}
