using Yearlight.Battle.Clips;
using Yearlight.Battle.Effects;
using Yearlight.Data.Fighters;

namespace Yearlight.Fighters.Actions;

public sealed partial class FighterMainActionCtrl
{
    /// <summary>Frames of the clip "jump" that the rules know by number; drawings fit them.</summary>
    private const int LandingFrame = 39, LandingAttackFrame = 41, LandedFrame = 43;

    [NotState] private readonly GameMap<int, PlayParamEvent> _landingEvents = new();

    public override bool onTouchFloor() => doTouchFloor(nornalTouchFloor: true);

    /// <summary>Lands: with the landing action of the clip being done, after that clip, or with the default landing.</summary>
    public bool doTouchFloor(bool nornalTouchFloor)
    {
        if (!_fighter.isAlive || _fighter.state.Hurting()) return false;          // the dead fall, they do not land
        if (!string.IsNullOrEmpty(_action.touchFloor.name)) DoBreaking(_action.touchFloor);
        else if (_doingAction != null && !_action.touchFloorBreakAct)
        {
            _needDotouchFloor = true;
            return false;
        }
        else if (nornalTouchFloor) doTouchFloorAction();
        _action.resetJumpActions();
        _fighter.PlayEffect(EffectCtrl.DEFINE?.touchFloor, _fighter.getDirect());
        return true;
    }

    public override void setTouchFloorAction(FighterActionVO action)
    {
        _action.touchFloor = action;
        if (!_fighter.state.isInAir) doTouchFloor(nornalTouchFloor: false);
    }

    /// <summary>Tries a waiting landing again.</summary>
    public bool renderTouchFloor()
    {
        if (!_needDotouchFloor || !doTouchFloor(nornalTouchFloor: false)) return false;
        _needDotouchFloor = false;
        return true;
    }

    private void doTouchFloorAction()
    {
        DoActionParamVO request = DoActionParamVO.Create(getAnimByActionType(FighterActionType.Jump, "jump"));
        request.Action.startFrame = LandingFrame;
        request.Action.endFrame = LandedFrame;
        request.Action.runParam.setFrameEvents(_landingEvents);
        request.BreakDoingAction = true;
        request.FighterActionState = FighterActionState.TOUCHING_FLOOR;
        doAction(request);
    }

    private void OpenLandingActions()
    {
        if (_fighterSpStateRender == null) _action.setTouchFloorAct();
        else _fighterSpStateRender.SetTouchFloorAct(_action.setTouchFloorAct);
        setAllAirActions();
        _action.closeAirAttacks();
    }
}
