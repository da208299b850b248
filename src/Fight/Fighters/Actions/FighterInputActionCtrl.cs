using Yearlight.Data.Events;
using Yearlight.Input;

namespace Yearlight.Fighters.Actions;

/// <summary>Plays an action when held keys are let go. It runs last, so a key that is up already starts it at once.</summary>
public sealed class FighterInputActionCtrl : FighterCtrl
{
    private FighterInputHoldVO? _holdVO;

    public void StartHoldAction(FighterInputHoldVO hold) => _holdVO = hold;

    public void EndHoldAction() => _holdVO = null;

    public bool IsHoldKey(FighterHoldInputType keys) => Inputer?.IsHold(keys) ?? false;

    public override FighterCtrlRenderResult Render()
    {
        if (_holdVO is { } hold && Inputer is { } input && !input.IsHold(hold.holdKey)) Release(hold);
        return FighterCtrlRenderResult.Normal;
    }

    public override void onIdle() => _holdVO = null;

    public override void onResetStatus() => _holdVO = null;

    public override void onDestroy() => _holdVO = null;

    private IInput? Inputer => (_fighter as FighterMain)?.inputer;

    private void Release(FighterInputHoldVO hold)
    {
        DoActionParamVO request = DoActionParamVO.Create(FighterActionVO.Create(hold.unHoldAction, hold.unHoldFrame));
        request.BreakDoingAction = true;
        _fighter.Actions.doAction(request);
    }
}
