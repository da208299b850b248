using Yearlight.App.Kit.Dialogs;
using Yearlight.Battle.View.Cameras;
using Yearlight.Fighters;
using Yearlight.Modes.Sequences;
using Yearlight.Player.Activities.Missions;
using Yearlight.Player.Ads.Analytics;

namespace Yearlight.Modes.Challenge.Sequences;

/// <summary>How a run ends: the winner's pose, or the fall and the question whether to get up again; then the result.</summary>
public sealed class ChallengeEndCtrl(ChallengeModeCtrl parent) : FightSequence
{
    private readonly FighterMain _p1 = parent.Player!;
    private bool _isVictory, _isTimeOver, _isRevived;

    public void ShowResult(bool victory, bool isTimeOver)
    {
        (_isVictory, _isTimeOver) = (victory, isTimeOver);
        _p1.controlAble = _p1.allowLoseHp = false;
        Frame(CameraConfType.End);
        if (victory) SetSteps(focusP1, winnerAction, gameSetUI);
        else SetSteps(ifTimeOver, focusP1, loseUI, ifRevive, holdIfRevive);
    }

    private bool ifTimeOver()
    {
        if (!_isTimeOver) return true;
        ChallengeScreen.Words?.showTimeOver();
        _delay = 2;
        return true;
    }

    private bool focusP1()
    {
        FightScreen.Camera?.focusOne(_p1.Transform);
        _delay = 0.5f;
        return true;
    }

    /// <summary>Who fell together with the last enemy has won, and stands up for it.</summary>
    private bool winnerAction()
    {
        if (!_p1.isAlive)
        {
            _p1.isAlive = true;
            _p1.idle();
        }
        _p1.Actions.win();
        _delay = 3;
        return true;
    }

    private bool gameSetUI()
    {
        if (_isVictory) MissionReports.ChallengeWon();
        else MissionReports.FightFinished();
        ChallengeService.I.ShowResult?.Invoke(_isVictory, ChallengeService.I.GetCurrentRewards(_isVictory) ?? []);
        return true;
    }

    private bool loseUI()
    {
        ChallengeScreen.Words?.showLose();
        _delay = 1.5f;
        return true;
    }

    /// <summary>Nobody is asked when the time is over: getting up would bring none back.</summary>
    private bool ifRevive()
    {
        if (_isTimeOver || parent.RunData is { hasReviveUsed: true } || DialogManager.I is not { } dialogs) return true;
        dialogs.Confirm(new ConfirmParamVO("剩余1次复活机会，是否复活？", UnlessGone(GetUp))
        {
            needTicket = true,
            adsEventId = AnalyticsEvent.AD_CHALLENGE_RELIVE,
        });
        _delay = 0.5f;
        return true;
    }

    /// <summary>The question stays open until it is answered, and paid for.</summary>
    private bool holdIfRevive()
    {
        if (DialogManager.I?.IsShowingDialog() == true) return false;
        return _isRevived || gameSetUI();
    }

    private void GetUp() => _isRevived = parent.UseRevive();
}
