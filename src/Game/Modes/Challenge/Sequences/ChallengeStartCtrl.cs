using Yearlight.App.Kit.Transitions;
using Yearlight.Battle.Effects;
using Yearlight.Battle.View.Cameras;
using Yearlight.Engine;
using Yearlight.Fighters;
using Yearlight.Fighters.Data;
using Yearlight.Modes.Sequences;

namespace Yearlight.Modes.Challenge.Sequences;

/// <summary>How a run begins: the screen opens, the word comes, the player may go.</summary>
public sealed class ChallengeStartCtrl(FighterMain player) : StepSequence
{
    public void start()
    {
        player.controlAble = false;
        FightScreen.Trans.blackScreen();
        EffectCtrl.I?.clearAllEffects();
        GameUtils.gameTimeScale = Fix64.One;
        SetSteps(prepare, transIn, transInHold, focusAll, showUI, finish);
    }

    private bool prepare()
    {
        if (player.state.actionState != FighterActionState.NORNAL || player.state.isInAir) return false;
        player.SetDir(Fix64.One);
        FightScreen.Camera?.applyConfig(CameraConfType.Start);
        return true;
    }

    private bool transIn()
    {
        FightScreen.Trans.transIn(TransType.V_BOX, 0.5f);
        _delay = 0.5f;
        return true;
    }

    private static bool transInHold() => FightScreen.Trans.transFinished;

    private bool focusAll()
    {
        FightScreen.Camera?.applyConfig(CameraConfType.Fight);
        FightScreen.Camera?.resumeFocus();
        _delay = 0.5f;
        return true;
    }

    private bool showUI()
    {
        ChallengeScreen.Words?.showFight();
        _delay = 1;
        return true;
    }

    private bool finish()
    {
        Log.Info("Challenge Start");
        player.controlAble = player.allowLoseHp = true;
        return true;
    }
}
