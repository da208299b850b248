using Yearlight.Battle.Clips;
using Yearlight.Data.Fighters;
using Yearlight.Fighters.Movement;
using Yearlight.Input;

namespace Yearlight.Fighters.Actions;

/// <summary>
/// Turns what a player fighter's input source holds into at most one new action in each logic frame.
/// The order of the tests is the order of priority.
/// </summary>
public sealed partial class FighterMainActionCtrl : FighterActionCtrl
{
    private new FighterMain _fighter => (FighterMain)base._fighter;
    private FighterSpStateRenderer? _fighterSpStateRender;

    /// <summary>A landing that came during an action waits for it.</summary>
    private bool _needDotouchFloor;

    private bool _toldRepeat;

    public FighterMainActionCtrl()
    {
        _landingEvents.Add(LandingAttackFrame, OpenLandingActions);
        _afterTakeOff = AfterTakeOff;
        _guardTurned = () => _fighter.state.actionState = FighterActionState.DEFENCE_ING;
    }

    public override void init(BaseFighter fighter)
    {
        base.init(fighter);
        if (_fighter.param is { } definition) _action.SetActionParamConfig(definition.actionParamConfig);
    }

    public override FighterCtrlRenderResult DoRender()
    {
        if (_fighter.inputer is { } input) Select(input);
        return FighterCtrlRenderResult.Normal;
    }

    public override bool doAction(DoActionParamVO param, ResetAllStatusOption? option = null)
    {
        if (!param.BreakDoingAction && !allowDoAction(param))
        {
            param.ReturnPool();
            return false;
        }
        if (!_fighter.state.AttackIng()) _fighter.Targets.updateTargets();      // on his way he may have come nearer to another enemy
        Begin(param, option);
        _toldRepeat = false;
        if (param.FighterActionState == FighterActionState.NORNAL) autoSetFighterStatus(param.ActionName);
        else _fighter.state.actionState = param.FighterActionState;
        Play(param);
        return true;
    }

    /// <summary>Refuses a repeat of the action being done, and a clip that the fighter does not have.</summary>
    public bool allowDoAction(DoActionParamVO? request)
    {
        if (request == null) return false;
        if (_doingAction != null && IsSamePlay(_doingAction.Action, request.Action))
        {
            if (!_toldRepeat) Log.Info($"重复执行动作: {request.Action.fullName}");      // a held key asks in every frame
            _toldRepeat = true;
            return false;
        }
        if (gmc?.hasAnimate(request.Action) == true) return true;
        Log.Warning($"Animate [{request.Action.fullName}] is not found!");
        return false;
    }

    /// <summary>The clip of an open slot, or the built-in one.</summary>
    public string getAnimByActionType(FighterActionType type, string defaultName) =>
        _action.TryGetActiveAction(type, out FighterActionVO entry) && entry.name is { } name ? name : defaultName;

    public void intro() => Present("intro", FighterActionState.INTRO, resumeIdle: true);

    public void win() => Present("win", FighterActionState.WIN, resumeIdle: false);

    public void lose() => Present("fail", FighterActionState.LOSE, resumeIdle: false);

    public override void onIdle()
    {
        base.onIdle();
        // In the air the last pose holds until the movement shows the fall or the landing, a frame later: nobody stands there.
        bool isUp = _fighter.state.isInAir || _moveCtrl?.IsLanding == true;
        bool willMove = isUp && gmc?.hasAnimate(JumpFrames.Clip) == true;
        if (_fighter.isAlive && !willMove) PlayLooping(getAnimByActionType(FighterActionType.Idle, "idle"));
    }

    public override void onResetStatus()
    {
        base.onResetStatus();
        DropDoingAction();
        _needDotouchFloor = false;
    }

    public override void onFighterAdded() => base.onResetStatus();

    protected override void AfterFinish(bool resumeIdle)
    {
        if (resumeIdle && _fighter.Exists) _fighter.idle();
    }

    private void Select(IInput input)
    {
        RenderSpState();
        if (_fighter.state.Hurting()) return;
        if (_fighter.state.isDefenseHiting) renderDefenseHiting(input);
        else if (_fighter.state.isInAir) renderAirAction(input);
        else renderGroundAction(input);
    }

    private void Present(string clip, FighterActionState state, bool resumeIdle)
    {
        DoActionParamVO request = DoActionParamVO.Create(clip);
        request.BreakDoingAction = true;
        request.FighterActionState = state;
        request.ResumeIdleOnFinish = resumeIdle;
        doAction(request);
    }

    private void PlayLooping(string clip)
    {
        if (gmc?.hasAnimate(clip) == true) gmc.play(PlayParam.Create(clip, isPlay: true, isLoop: true));
    }

    private void autoSetFighterStatus(string? clip)
    {
        if (ClipNames.TryGetState(clip, out FighterActionState state)) _fighter.state.actionState = state;
    }

    private static bool IsSamePlay(PlayParam doing, PlayParam wanted) =>
        doing.stateName == wanted.stateName && doing.isLoop == wanted.isLoop && doing.isPlay == wanted.isPlay
        && doing.startFrame == wanted.startFrame && doing.endFrame == wanted.endFrame;
}
