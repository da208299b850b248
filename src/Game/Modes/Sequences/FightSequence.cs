using Yearlight.App.Kit.Transitions;
using Yearlight.Battle.View.Cameras;
using Yearlight.Data.Fighters;
using Yearlight.Fighters;

namespace Yearlight.Modes.Sequences;

/// <summary>A sequence over a fight: it opens the screen, frames what happens, and goes with the fight.</summary>
public abstract class FightSequence : StepSequence
{
    private bool _isGone;

    /// <summary>The fight is gone: what was to come back later does nothing.</summary>
    public void Destroy()
    {
        _isGone = true;
        ClearSteps();
    }

    protected Action UnlessGone(Action call) => () =>
    {
        if (!_isGone) call();
    };

    protected static void Frame(CameraConfType framing) => FightScreen.Camera?.applyConfig(framing);

    protected static bool IsStanding(FighterMain? fighter) =>
        fighter == null || (fighter.state.actionState == FighterActionState.NORNAL && !fighter.state.isInAir);

    protected bool transIn()
    {
        _delay = 0.5f;
        FightScreen.Trans.transIn(TransType.V_BOX, 0.5f);
        return true;
    }

    protected virtual bool transInHold() => FightScreen.Trans.transFinished;
}
