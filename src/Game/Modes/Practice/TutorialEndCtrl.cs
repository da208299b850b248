using Yearlight.App.Kit;
using Yearlight.App.Tutorial;
using Yearlight.Battle.Effects;
using Yearlight.Battle.View.Cameras;
using Yearlight.Engine;
using Yearlight.Fighters;
using Yearlight.Modes.Sequences;

namespace Yearlight.Modes.Practice;

/// <summary>The end of the tutorial: words and poses, then the menu.</summary>
public sealed class TutorialEndCtrl(FighterMain p1, FighterMain p2) : EndSequence(p1, p2)
{
    /// <summary>The steps wait in the fight's own time, slow motion included.</summary>
    protected override float StepSeconds => GameUtils.getGameDeltaTime();

    public void gameFinish()
    {
        FightData.roundFinished = true;
        Log.Info("gameFinished " + FightData.gameFinished);
        EachFighter(static fighter => fighter.controlAble = fighter.allowLoseHp = false);
        SetSteps(showUI, loserAction, focusWinner, winnerUI, winnerAction, finish);
    }

    /// <summary>Decides only now: whoever dies is still told to live while the others hear of it.</summary>
    private bool showUI()
    {
        if (_p1!.isAlive) (_winner, _loser) = (_p1, _p2);
        else if (_p2!.isAlive) (_winner, _loser) = (_p2, _p1);
        Frame(CameraConfType.End);
        FightScreen.Hud?.wordsCtrl.showKO(heavy: false);
        if (_loser != null) EffectCtrl.I?.fighterDie(_loser, false);
        _delay = 2;
        return true;
    }

    private static bool finish()
    {
        TutorialCtrl.IS_JUST_FINISH = true;
        MainMenu.Return();
        return true;
    }
}
