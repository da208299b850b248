using Yearlight.App.Kit.Transitions;
using Yearlight.Battle;
using Yearlight.Battle.Effects;
using Yearlight.Battle.View.Cameras;
using Yearlight.Engine.Run;
using Yearlight.Modes.Arcade;
using Yearlight.Modes.Sequences;
using Yearlight.Player;
using Yearlight.Player.Activities.Missions;
using Yearlight.Player.Profile;
using Yearlight.Player.Saves;
using static Yearlight.Modes.GameModeCtrlConst;

namespace Yearlight.Modes.Versus;

/// <summary>How a round ends: who won, the words and poses, then the next round or the end of the match.</summary>
public abstract class RoundEndCtrl(VersusGameCtrl mode) : EndSequence(mode.getP1(), mode.getP2())
{
    private RoundFinishType _type;

    /// <summary>Seconds for the words of a knock-out.</summary>
    protected virtual float KnockOutSeconds => 2;

    /// <summary>What a player cannot skip between the winner's words and his pose.</summary>
    protected virtual Func<bool>[] Reward => [];

    public void roundFinish(RoundFinishType type)
    {
        FightData.roundFinished = true;
        Log.Info("gameFinished " + FightData.gameFinished);
        _type = type;
        EachFighter(fighter => fighter.controlAble = fighter.allowLoseHp = false);
        SetSteps(prepair);
        mode.Partner.OnRoundFinish();
    }

    /// <summary>Runs a frame after the end: a fighter that dies in the same frame has fallen by then.</summary>
    private bool prepair()
    {
        if (!mode.Partner.IsRoundFinished()) return false;
        Decide();
        CountRound();
        CountPerfect();
        if (FightData.gameFinished)
        {
            GameCommonLogic.GameFinishBGM();
            (FighterGoupVO own, FighterGoupVO other) = mode.Partner.OwnSide == TEAMID.P1 ? (FightData.playerGroup, FightData.enemyGroup) : (FightData.enemyGroup, FightData.playerGroup);
            mode.Partner.OnMatchDecided(HasWon(own, other));
        }
        if (FightData.gameFinished && AcradeGameCtrl.I.IsActive) SetSteps([showUI, loserAction, focusWinner, winnerUI, matchWinnerUI, .. Reward, winnerAction, finish]);
        else SetSteps([showUI, loserAction, focusWinner, winnerUI, matchWinnerUI, .. Reward, enabSkip, winnerAction, disableSkip, transOut, transOutHold, finish]);
        return false;                               // the new list begins with the next frame
    }

    /// <summary>Books the round for both sides and says whether the match is over.</summary>
    protected abstract void CountRound();

    /// <summary>The one group has won the match against the other.</summary>
    protected abstract bool HasWon(FighterGoupVO group, FighterGoupVO other);

    /// <summary>Ends the match; false: not yet.</summary>
    private bool gameFinish()
    {
        if (!mode.Partner.IsMatchFinished()) return false;
        FightData.playerWin = HasWon(FightData.playerGroup, FightData.enemyGroup);
        MissionReports.FightFinished();
        GameCtrl.I.endGame();
        GameSaver.SavePlayerData();                 // with what an arcade run has paid for the fight
        return true;
    }

    protected override void OnSkipCovered()
    {
        ClearSteps();
        finish();
    }

    /// <summary>The words have come; the display may add to them.</summary>
    protected virtual void OnWordsShown() { }

    /// <summary>Notes how the fighter of this machine's player has done.</summary>
    protected void CountForPlayer(bool p1Won, bool p2Won)
    {
        PlayerStatisticsCtrl statistics = PlayerCtrl.I.statisticsCtrl;
        string? fighter = mode.OwnFighter.BaseData?.id;
        if (mode.Partner.OwnSide == TEAMID.P1 ? p1Won : p2Won) statistics.AddFighterWinCount(fighter);
        else statistics.AddFighterLoseCount(fighter);
    }

    private void Decide()
    {
        if (_p1 == null || _p2 == null) return;
        int lead = _type == RoundFinishType.KO
            ? (_p1.isAlive ? 1 : _p2.isAlive ? -1 : 0)
            : _p1.runData.hpPercent.CompareTo(_p2.runData.hpPercent);
        if (lead > 0) (_winner, _loser) = (_p1, _p2);
        else if (lead < 0) (_winner, _loser) = (_p2, _p1);
    }

    private void CountPerfect()
    {
        if (_winner is { } winner && IsUnhurt(winner)) (winner == _p1 ? FightData.playerGroup : FightData.enemyGroup).perfectCount++;
    }

    private bool showUI()
    {
        Frame(CameraConfType.End);
        if (_type == RoundFinishType.TIME_OVER)
        {
            _delay = 2;
            FightScreen.Hud?.wordsCtrl.showTimeOver();
        }
        else
        {
            _delay = KnockOutSeconds;
            bool heavy = _loser?.Hurt.currentHitVO?.fighterState?.BishaIng() == true;
            FightScreen.Hud?.wordsCtrl.showKO(heavy);
            if (_loser != null) EffectCtrl.I?.fighterDie(_loser, heavy);
        }
        OnWordsShown();
        return true;
    }

    /// <summary>A draw can end the match for the side that led, and nobody would read who has won.</summary>
    private bool matchWinnerUI()
    {
        bool p1Won = HasWon(FightData.playerGroup, FightData.enemyGroup), p2Won = HasWon(FightData.enemyGroup, FightData.playerGroup);
        if (_drawGame && FightData.gameFinished && p1Won != p2Won && FightScreen.Hud is { } hud)
            _delay = hud.ShowWinner((int)(p1Won ? TEAMID.P1 : TEAMID.P2), isPerfect: false);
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
        if (FightData.gameFinished) return gameFinish();
        mode.startNextRound();
        return true;
    }
}
