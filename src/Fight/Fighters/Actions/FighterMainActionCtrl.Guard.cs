using Yearlight.Battle.Clips;
using Yearlight.Data.Fighters;
using Yearlight.Engine;
using Yearlight.Input;

namespace Yearlight.Fighters.Actions;

public sealed partial class FighterMainActionCtrl
{
    /// <summary>Frames of the clip "defense" that the rules know by number; drawings fit them.</summary>
    private const int GuardHeldFrame = 2, GuardLowerFrame = 10, GuardDownFrame = 12;
    private static readonly Fix64 GuardRaiseTime = new(0.03f);

    private readonly PlayParamEvent _guardTurned;

    private string GuardClip => getAnimByActionType(FighterActionType.Defense, "defense");

    public void renderDefense(IInput input)
    {
        FighterState state = _fighter.state;
        if (_action.allowDefense && input.defense())
        {
            doDefense(input);
            state.defenseHoldTime += GameUtils.getFixedGameDeltaTime(_fighter);
            if (state.defenseHoldTime <= GuardRaiseTime || state.actionState == FighterActionState.DEFENCE_ING) return;
            state.actionState = FighterActionState.DEFENCE_ING;
            _fighter.isAllowBeHit = AllowBeHitType.ANY;
        }
        else if (state.isDefensing) cancelDefense();
    }

    /// <summary>Raises the guard, or turns with it; held on, it only stays.</summary>
    public void doDefense(IInput input)
    {
        if (_fighter.state.isDefensing)
        {
            if (!WantsTurn(input, out Fix64 facing)) return;
            _fighter.state.actionState = FighterActionState.NORNAL;
            _fighter.SetDir(facing);
        }
        AllowBeHitType allowed = _fighter.isAllowBeHit;
        DoActionParamVO request = DoActionParamVO.Create(GuardClip);
        request.Action.endFrame = GuardHeldFrame;
        request.ResumeIdleOnFinish = false;
        request.BreakDoingAction = true;
        request.FighterActionState = FighterActionState.FREEZE;
        doAction(request);
        _fighter.state.defenseHoldTime = Fix64.Zero;
        setDefenseActions();
        _fighter.state.isDefensing = true;
        _fighter.isAllowBeHit = allowed;
    }

    public void cancelDefense()
    {
        _fighter.state.isDefensing = false;
        DoActionParamVO request = DoActionParamVO.Create(GuardClip);
        request.Action.startFrame = GuardLowerFrame;
        request.Action.endFrame = GuardDownFrame;
        request.BreakDoingAction = true;
        request.StopMove = false;
        doAction(request);
    }

    /// <summary>A guarding fighter may turn while a blocked hit pushes it; that is no new action.</summary>
    public void renderDefenseHiting(IInput input)
    {
        if (!_fighter.state.isDefenseHiting || !WantsTurn(input, out Fix64 facing)) return;
        _fighter.state.actionState = FighterActionState.NORNAL;
        _fighter.SetDir(facing);
        if (gmc?.hasAnimate(GuardClip) == true)
        {
            PlayParam play = PlayParam.Create(GuardClip, isPlay: true, isLoop: false, startFrame: default, GuardHeldFrame);
            play.onPlayFinish = _guardTurned;
            gmc.play(play);
        }
        _fighter.state.actionState = FighterActionState.FREEZE;
        _fighter.state.isDefensing = true;
    }

    public void setDefenseActions()
    {
        if (_fighterSpStateRender == null) _action.setDefenseAct();
        else _fighterSpStateRender.SetDefenseActions(_action.setDefenseAct);
    }

    private bool WantsTurn(IInput input, out Fix64 facing)
    {
        Fix64 now = facing = _fighter.GetDir();
        if (input.moveLeft() && now > Fix64.Zero) facing = Fix64.M1;
        if (input.moveRight() && now < Fix64.Zero) facing = Fix64.One;
        return facing != now;
    }
}
