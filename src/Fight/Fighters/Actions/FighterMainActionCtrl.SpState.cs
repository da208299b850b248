using Yearlight.Data.Events;
using Yearlight.Data.Fighters;

namespace Yearlight.Fighters.Actions;

public sealed partial class FighterMainActionCtrl
{
    public void SetSpState(FighterSpStateParamVO record)
    {
        _fighterSpStateRender ??= new FighterSpStateRenderer();
        _fighterSpStateRender.Init(_fighter, _action, record);
        if (_doingAction != null)
        {
            _fighterSpStateRender.SetAllSpState(activeActions: false);
            return;
        }
        _fighterSpStateRender.SetAllSpState(activeActions: true);
        ReplaceClip(FighterActionType.Idle, "idle");
        ReplaceClip(FighterActionType.Walk, "walk");
    }

    public void EndSpState(bool doEndAction)
    {
        if (_fighterSpStateRender is not { } ending) return;
        _fighterSpStateRender = null;      // its end action starts with the fighter's own table
        ending.Finish(doEndAction);
        if (_doingAction != null) return;
        if (_fighter.state.actionState == FighterActionState.WALK) _action.setInactive(FighterActionType.Walk);
        else if (_fighter.state.actionState == FighterActionState.NORNAL) _fighter.idle();
    }

    public FighterSpStateParamVO? GetSpState() => _fighterSpStateRender?.fighterSpStateParamVO;

    public override void setAllActions()
    {
        if (_fighterSpStateRender == null) base.setAllActions();
        else _fighterSpStateRender.SetAllActions(base.setAllActions);
    }

    public override void setAllAirActions()
    {
        if (_fighterSpStateRender == null) base.setAllAirActions();
        else _fighterSpStateRender.SetAllAirActions(base.setAllAirActions);
    }

    public override void setActiveAction(FighterActionType type)
    {
        if (_fighterSpStateRender == null) base.setActiveAction(type);
        else ActivateInState(_fighterSpStateRender, type);
    }

    /// <summary>Apart, because the call makes an object, and most fighters are in no special state.</summary>
    private void ActivateInState(FighterSpStateRenderer state, FighterActionType type) =>
        state.ActiveAction(type, () => base.setActiveAction(type));

    private void RenderSpState()
    {
        if (_fighterSpStateRender?.Render() == true) EndSpState(doEndAction: true);
    }

    /// <summary>A state with its own way of standing or walking shows it at once.</summary>
    private void ReplaceClip(FighterActionType type, string clip)
    {
        if (_fighterSpStateRender!.ContainsAction(type) && gmc?.getCurrentClipName() == clip)
            PlayLooping(getAnimByActionType(type, clip));
    }
}
