using Yearlight.Battle;
using Yearlight.Battle.Effects;
using Yearlight.Battle.View.Cameras;
using Yearlight.Engine;
using Yearlight.Engine.Run;
using Yearlight.Fighters;
using Yearlight.Modes.Sequences;
using static Yearlight.Modes.GameModeCtrlConst;

namespace Yearlight.Modes.Versus;

/// <summary>How a round ends: who won, the words and poses, then the next round or the end of the match.</summary>
public class SingleEndCtrl(SingleGameCtrl mode) : RoundSequence(mode.getP1(), mode.getP2())
{
    /// <summary>Rounds that win a match.</summary>
    private const int WinsNeeded = 2;

    private RoundFinishType _type;
    private FighterMain? _winner, _loser;

    private bool _drawGame => _winner == null;

    public virtual void roundFinish(RoundFinishType type)
    {
        FightData.roundFinished = true;
        Log.Info("gameFinished " + FightData.gameFinished);
        _type = type;
        EachFighter(fighter => fighter.controlAble = fighter.allowLoseHp = false);
        SetSteps(prepair);
    }

    /// <summary>Runs a frame after the end: a fighter that dies in the same frame has fallen by then.</summary>
    protected virtual bool prepair()
    {
        Decide();
        CountWins();
        FightData.gameFinished = FightData.playerGroup.winCount >= WinsNeeded || FightData.enemyGroup.winCount >= WinsNeeded;
        if (FightData.gameFinished) GameCommonLogic.GameFinishBGM();
        if (FightData.gameFinished && IsArcade) SetSteps(showUI, loserAction, focusWinner, winnerUI, winnerAction, finish);
        else SetSteps(showUI, loserAction, focusWinner, winnerUI, enabSkip, winnerAction, disableSkip, transOut, transOutHold, finish);
        return false;                               // the new list begins with the next frame
    }

    protected virtual void gameFinish()
    {
        FightData.playerWin = FightData.playerGroup.winCount > 1;
        GameCtrl.I.endGame();
    }

    protected override void OnSkipCovered()
    {
        ClearSteps();
        finish();
    }

    private static bool IsArcade => GameRunModel.I.gameMode is GameConst.GameMode.SINGLE_ACRADE or GameConst.GameMode.TEAM_ACRADE;

    private void Decide()
    {
        if (_p1 == null || _p2 == null) return;
        int lead = _type == RoundFinishType.KO
            ? (_p1.isAlive ? 1 : _p2.isAlive ? -1 : 0)
            : _p1.runData.hpPercent.CompareTo(_p2.runData.hpPercent);
        if (lead > 0) (_winner, _loser) = (_p1, _p2);
        else if (lead < 0) (_winner, _loser) = (_p2, _p1);
    }

    /// <summary>A draw helps both to their first win, and no further.</summary>
    private void CountWins()
    {
        FighterGoupVO player = FightData.playerGroup, enemy = FightData.enemyGroup;
        if (_drawGame && player.winCount > 0 && enemy.winCount > 0) return;
        if (_drawGame || _winner == _p1) player.winCount++;
        if (_drawGame || _winner == _p2) enemy.winCount++;
        if (_winner is { } winner && IsUnhurt(winner)) (winner == _p1 ? player : enemy).perfectCount++;
        mode.OnRoundDecided(_winner);
    }

    private static bool IsUnhurt(FighterMain fighter) => fighter.runData.hp >= fighter.runData.hpMax;

    private bool showUI()
    {
        Frame(CameraConfType.End);
        _delay = 2;
        if (_type == RoundFinishType.TIME_OVER)
        {
            FightScreen.Hud?.wordsCtrl.showTimeOver();
        }
        else
        {
            bool heavy = _loser?.getCtrl<Fighters.Combat.FighterBehitCtrl>()?.currentHitVO?.fighterState?.BishaIng() == true;
            FightScreen.Hud?.wordsCtrl.showKO(heavy);
            if (_loser != null) EffectCtrl.I?.fighterDie(_loser, heavy);
        }
        FightScreen.Hud?.ShowWins(1, FightData.playerGroup.winCount);
        FightScreen.Hud?.ShowWins(2, FightData.enemyGroup.winCount);
        return true;
    }

    private bool loserAction()
    {
        if (_drawGame)
        {
            FightScreen.Hud?.wordsCtrl.showDrawGame();
            EachFighter(fighter => Acting(fighter)?.lose());
            _delay = 2;
        }
        else if (_loser is { isAlive: true })
        {
            Acting(_loser)?.lose();
            _delay = 1;
        }
        return true;
    }

    private bool focusWinner()
    {
        FightScreen.Hud?.hideBar(animate: true);
        if (_winner != null) FightScreen.Camera?.focusOne(_winner.Transform);
        return true;
    }

    private bool winnerUI()
    {
        if (_winner != null && FightScreen.Hud is { } hud) _delay = hud.ShowWinner((int)_winner.getTeam()!.id, IsUnhurt(_winner));
        return true;
    }

    private bool winnerAction()
    {
        if (_drawGame) return true;
        Acting(_winner)?.win();
        _delay = 3;
        return true;
    }

    private bool transOut()
    {
        FightScreen.Trans.transOut(TransType.V_BOX, 0.5f);
        return true;
    }

    private bool transOutHold()
    {
        if (!FightScreen.Trans.transFinished) return false;
        _delay = 0.5f;
        return true;
    }

    private bool finish()
    {
        _skipStatus = SkipStatus.DISABLE;
        FightScreen.Hud?.hideBar(animate: false);
        FightScreen.Hud?.wordsCtrl.Clear();
        if (FightData.gameFinished) gameFinish();
        else mode.startNextRound();
        return true;
    }
}
