using Yearlight.Battle.Effects;
using Yearlight.Battle.View.Cameras;
using Yearlight.Data.Effects;
using Yearlight.Data.Events;
using Yearlight.Engine.Run;
using Yearlight.Fighters;

namespace Yearlight.Modes.Versus;

/// <summary>After the first round only the newcomer makes an entrance. Meanwhile no fighter's move takes the camera.</summary>
public class TeamStartCtrl(TeamGameCtrl mode) : RoundStartCtrl(mode)
{
    protected sealed override bool LocksCamera => true;

    protected override void LaterRound()
    {
        CountFight();
        if (mode.LastWinTeam is not { } winner)
        {
            EveryoneEnters();                       // a draw: both are new
            return;
        }
        FighterMain? newcomer = winner.id == TEAMID.P1 ? _p2 : _p1;
        SetSteps(prepare, FocusNow(newcomer), transIn, transInHold, enabSkip, Entrance(newcomer), EntranceHold(newcomer),
            focusAll, showUI, showUIHold, FinishTogether);
    }

    protected override bool finish()
    {
        EffectCtrl.I?.View.doShakeEnd();
        FightScreen.Camera?.lockFocus = false;
        Frame(CameraConfType.Fight);
        return base.finish();
    }

    protected override void OnSkipCovered()
    {
        EffectCtrl.I?.View.doShakeEnd();
        EffectCtrl.I?.endEffects(EffectRunType.NORMAL);
        EffectCtrl.I?.endEffects(EffectRunType.BACKGROUND);
        base.OnSkipCovered();
    }

    private Func<bool> FocusNow(FighterMain? fighter) => Do(() =>
    {
        if (fighter != null) MoveCamera(camera => camera.focusOne(fighter.Transform, new() { focusSmooth = CameraFocusSmooth.IMMEDIATE }));
        _delay = 0.3f;
    });
}
