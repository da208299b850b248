using Yearlight.Battle.View.Cameras;

namespace Yearlight.Modes.Versus;

/// <summary>Entrances in the first round; later the two just stand there again.</summary>
public class SingleStartCtrl(SingleGameCtrl mode) : RoundStartCtrl(mode)
{
    protected override bool _isFinalRound => FightData.playerGroup.winCount == 1 && FightData.enemyGroup.winCount == 1;

    protected override void LaterRound() =>
        SetSteps(prepare, focusAllNow, focusAllNowNext, transIn, transInHold, enabSkip, focusAll, disableSkip, showUI, showUIHold, FinishTogether);

    private bool focusAllNow()
    {
        FightScreen.Camera?.resumeFocus();
        Frame(CameraConfType.Fight);
        _delay = 0.3f;
        return true;
    }

    private bool focusAllNowNext()
    {
        Frame(CameraConfType.Start);
        return true;
    }
}
