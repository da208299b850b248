using Yearlight.App.Kit.Transitions;
using Yearlight.Battle.Effects;
using Yearlight.Battle.View.Cameras;
using Yearlight.Engine;
using Yearlight.Modes.Sequences;
using Yearlight.Player;
using static Yearlight.Modes.GameModeCtrlConst;

namespace Yearlight.Modes.Versus;

/// <summary>How a round begins: entrances, then the words, then control.</summary>
public abstract class RoundStartCtrl(VersusGameCtrl mode) : RoundSequence(mode.getP1(), mode.getP2())
{
    private int _round;

    protected virtual bool _isFinalRound => false;

    public void start(int round)
    {
        _round = round;
        _skipStatus = SkipStatus.DISABLE;
        EachFighter(fighter => fighter.controlAble = false);
        FightScreen.Trans.blackScreen();
        EffectCtrl.I?.clearAllEffects();
        GameUtils.gameTimeScale = Fix64.One;
        if (round > 1)
        {
            LaterRound();
            return;
        }
        FightScreen.Hud?.hideBar(animate: false);
        CountFight();
        EveryoneEnters();
    }

    /// <summary>The steps of the rounds after the first.</summary>
    protected abstract void LaterRound();

    /// <summary>Another opponent is another fight in the record of the player's fighter, another round is not.</summary>
    protected void CountFight() => PlayerCtrl.I.statisticsCtrl.AddFighterUseCount(mode.OwnFighter.BaseData?.id);

    protected void EveryoneEnters() =>
        SetSteps(prepare, transIn, transInHold, enabSkip,
            Focus(_p1), Entrance(_p1), EntranceHold(_p1), Focus(_p2), Entrance(_p2), EntranceHold(_p2),
            focusAll, disableSkip, showUI, showUIHold, FinishTogether);

    protected sealed override bool transInHold() => mode.Partner.IsRoundReady() && base.transInHold();

    protected bool FinishTogether() => mode.Partner.IsRoundStarted() && finish();

    protected virtual bool finish()
    {
        _skipStatus = SkipStatus.DISABLE;
        FightScreen.Trans.HideAll();
        EachFighter(fighter => fighter.controlAble = fighter.allowLoseHp = true);
        return true;
    }

    /// <summary>Both stand ready, the screen opens, and the fight is on. The word that says so is not skipped: it is the signal to move.</summary>
    protected override void OnSkipCovered()
    {
        Frame(CameraConfType.Fight);
        focusAll();
        EachFighter(fighter => fighter.idle());
        FightScreen.Trans.transIn(TransType.V_BOX, 0.1f, UnlessGone(() => GameUtils.delayCall(new(UnlessGone(() =>
        {
            ClearSteps();
            FightScreen.Hud?.wordsCtrl.showFight();
            finish();
        })), 0.3f, ignoreTimeScale: true)));
    }

    protected bool prepare()
    {
        if (!IsStanding(_p1) || !IsStanding(_p2)) return false;
        _delay = 0;
        _p1?.SetDir(Fix64.One);
        _p2?.SetDir(-Fix64.One);
        Frame(CameraConfType.Start);
        return true;
    }

    protected bool showUI()
    {
        if (_isFinalRound) FightScreen.Hud?.wordsCtrl.showFinalRound();
        else FightScreen.Hud?.wordsCtrl.showRound(_round);
        return true;
    }

    protected bool showUIHold()
    {
        if (!FightScreen.WordsFinished) return false;
        Frame(CameraConfType.Fight);
        return true;
    }
}
