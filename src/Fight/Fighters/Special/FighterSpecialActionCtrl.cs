using Yearlight.Battle;
using Yearlight.Battle.Clips;
using Yearlight.Data.Fighters;
using Yearlight.Engine.Events;
using Yearlight.Engine.Models;
using Yearlight.Engine.Run;
using Yearlight.Fighters.Actions;
using Yearlight.Input;

namespace Yearlight.Fighters.Special;

/// <summary>
/// The moves of a player fighter that cost gauges and follow fixed rules: ghost step, transformation, assist call,
/// fast stand and breaking out of a combo.
/// </summary>
public sealed partial class FighterSpecialActionCtrl : FighterCtrl
{
    private const int BreakOutFrames = 60;

    private new FighterMain _fighter => (FighterMain)base._fighter;
    private GameRenderMC? _gmc;

    public FighterSpecialActionCtrl()
    {
        _stoodUpFast = StoodUpFast;
        _explode = doEnergyExplore;
        _replace = doReplaceSkill;
    }

    private FighterState State => _fighter.state;

    private FighterRunVO Run => _fighter.runData;

    private static GameConfigModel Config => GlobalModel.I.gameConfigModel;

    public override void init(BaseFighter fighter)
    {
        base.init(fighter);
        _gmc = fighter.MC;
    }

    public override FighterCtrlRenderResult Render()
    {
        if (doingSpecialAction()) renderGhostDashing();
        else if (_fighter.isAlive && _fighter.inputer is { } input) Select(input);
        return FighterCtrlRenderResult.Normal;
    }

    public override void onIdle() => _ghostDashingDelay = Fix64.Zero;

    public override void onDestroy() => _gmc = null;

    /// <summary>A ghost step is running.</summary>
    public bool doingSpecialAction() => _ghostDashingDelay > Fix64.Zero;

    public bool allowDoAction(string? clip)
    {
        if (string.IsNullOrEmpty(clip) || doingSpecialAction()) return false;
        if (_gmc?.hasAnimate(clip) == true) return true;
        Log.Warning($"不存在动画CLIP {clip}");
        return false;
    }

    private void Select(IInput input)
    {
        if (!State.Hurting())
        {
            renderZeltor(input);
            renderGhostDash(input);
            renderFuzhu(input);
        }
        renderFastStand(input);
        renderHurtBreak(input);
    }

    /// <summary>Calls the assist: it costs the gauge only when one comes.</summary>
    private void renderFuzhu(IInput input)
    {
        if (State.assisterActionState != AssisterActionState.NONE || State.isInAir || State.actionState == FighterActionState.JUMP_ING
            || !input.callFZ() || Run.qiFZ < Fix64.Hundred
            || GameRunModel.I.fightModeData?.getAssisterByFighter(_fighter) is not { } assist
            || GameCtrl.I?.spritesCtrl.addAssister(assist, _fighter, new Fix64Vector2(assist.offset)) is not { } helper) return;
        Run.qiFZ = Fix64.Zero;
        helper.startWithFZParam(assist);
        FighterEvent.dispatch(FighterEventType.FUZHU, _fighter);
    }

    /// <summary>A request for a clip that breaks what is being done.</summary>
    private static DoActionParamVO Breaking(string clip)
    {
        DoActionParamVO request = DoActionParamVO.Create(clip);
        request.BreakDoingAction = true;
        return request;
    }
}
