using Yearlight.Battle.Effects;
using Yearlight.Battle.View.Cameras;
using Yearlight.Engine;
using Yearlight.Fighters;
using Yearlight.Modes.Sequences;

namespace Yearlight.Modes.Challenge.Sequences;

/// <summary>How a run begins: the screen opens, the word comes, the player may go.</summary>
public sealed class ChallengeStartCtrl(FighterMain player) : FightSequence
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
        if (!IsStanding(player)) return false;
        player.SetDir(Fix64.One);
        Frame(CameraConfType.Start);
        return true;
    }

    private bool focusAll()
    {
        Frame(CameraConfType.Fight);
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
