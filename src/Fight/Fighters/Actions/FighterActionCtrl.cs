using Yearlight.Battle.Clips;
using Yearlight.Battle.View.Particles;
using Yearlight.Data.Fighters;
using Yearlight.Fighters.Movement;
using Yearlight.Fighters.Snapshots;

namespace Yearlight.Fighters.Actions;

/// <summary>Starts, ends and resets actions: the first controller of every fighter.</summary>
public class FighterActionCtrl : FighterCtrl
{
    /// <summary>
    /// What the clip player gets to play, in turn. Requests go back to their pool while their clip still runs,
    /// so the player must never hold the request's own.
    /// </summary>
    [NotState] private readonly ActionPlayParam[] _plays = [new(), new()];
    private readonly PlayParamEvent _onPlayFinish;
    private readonly FighterMoveEventHandler _onTouchFloor;

    protected GameRenderMC? gmc;
    protected FighterMoveCtrl? _moveCtrl;
    protected FighterAction _action = new();
    protected DoActionParamVO? _doingAction;

    public FighterActionCtrl()
    {
        _onPlayFinish = OnPlayFinish;
        _onTouchFloor = () => onTouchFloor();
    }

    public FighterAction action => _action;

    public FighterAction GetAction() => _action;

    public override void init(BaseFighter fighter)
    {
        base.init(fighter);
        _action.Initalize();
        gmc = fighter.MC;
        if (_moveCtrl != null) _moveCtrl.onTouchFloor -= _onTouchFloor;      // effect fighters are set up at every start
        _moveCtrl = fighter.Movement;
        _moveCtrl.onTouchFloor += _onTouchFloor;
    }

    public bool isDoingAction() => _doingAction != null;

    public DoActionParamVO? getDoingAction() => _doingAction;

    public bool isActionCDOK(FighterActionType type) => _action.CDOK(type);

    /// <summary>The fighter's last hit belongs to its current action.</summary>
    public virtual bool IsJustHitTarget() => _fighter.lastHitVO is { } last && _action.GetHitHistory().Contains(last);

    public sealed override FighterCtrlRenderResult Render() => DoRender();

    public virtual FighterCtrlRenderResult DoRender() => FighterCtrlRenderResult.Normal;

    public override void RenderAfter() => _action.renderCD();

    /// <summary>Takes the request over and starts it, unless it is refused.</summary>
    public virtual bool doAction(DoActionParamVO param, ResetAllStatusOption? option = null)
    {
        if (!param.BreakDoingAction)
        {
            param.ReturnPool();
            return false;
        }
        Begin(param, option);
        _fighter.state.actionState = FighterActionState.SKILL_1;
        Play(param);
        return true;
    }

    public virtual void endAction()
    {
        _action.clearAction();
        _fighter.state.actionState = FighterActionState.FREEZE;
    }

    public virtual void setAllActions()
    {
        _action.setAllAct();
        if (!_fighter.state.isInAir) _action.resetJumpActions();
    }

    public virtual void setAllAirActions() => _action.setAllAirAct();

    public virtual void setActiveAction(FighterActionType type) => _action.setActive(type);

    public virtual void setActiveAction(FighterActionType type, FighterActionVO action) => _action.setActive(type, action);

    /// <summary>Sets what is played on landing; a fighter that stands already lands at once.</summary>
    public virtual void setTouchFloorAction(FighterActionVO action)
    {
        _action.touchFloor = action;
        if (!_fighter.state.isInAir && _fighter.defaultApplyG && _moveCtrl?.getApplyG() == true) onTouchFloor();
    }

    public virtual bool onTouchFloor()
    {
        if (!string.IsNullOrEmpty(_action.touchFloor.name)) DoBreaking(_action.touchFloor);
        return true;
    }

    public override void onIdle()
    {
        DropDoingAction();
        setAllActions();
    }

    public override void onResetStatus() => _action.clearAction();

    public override void onDestroy()
    {
        if (_moveCtrl != null) _moveCtrl.onTouchFloor -= _onTouchFloor;
        _moveCtrl = null;
        gmc = null;
    }

    public override object? getSyncData() => new FighterActionCtrlSyncData
    {
        ctrlType = nameof(FighterActionCtrl),
        fighterAction = _action.Clone(),
        doActionParam = _doingAction?.Clone(),
    };

    /// <summary>Takes copies, so that the snapshot can be restored again.</summary>
    public override void updateSyncData(object? data)
    {
        if (data is not FighterActionCtrlSyncData saved) return;
        _action = saved.fighterAction.Clone();
        DropDoingAction();
        _doingAction = saved.doActionParam?.Clone();
    }

    /// <summary>Makes a breaking request of an entry and does it.</summary>
    protected bool DoBreaking(FighterActionVO entry)
    {
        DoActionParamVO request = DoActionParamVO.Create(entry);
        request.BreakDoingAction = true;
        return doAction(request);
    }

    /// <summary>Clears the way for a request and makes it the action being done.</summary>
    protected void Begin(DoActionParamVO param, ResetAllStatusOption? option)
    {
        _fighter.ResetAllStatus(param.customLogic.customResetStatus
            ? param.customLogic.resetAllStatusOption
            : option ?? ResetAllStatusOption.DoAction);
        _fighter.StopParticles(StopParticleSysType.ChangeAction);
        if (param.StopMove) _moveCtrl?.stopMove(true, true);
        DropDoingAction();
        _doingAction = param;
    }

    /// <summary>Plays the clip of the action being done. A fighter that lacks it has finished at once: nobody waits for ever.</summary>
    protected void Play(DoActionParamVO param)
    {
        if (gmc == null) return;
        if (!gmc.hasAnimate(param.Action))
        {
            Log.Warning($"Animate [{param.Action.fullName}] is not found!");
            OnPlayFinish();
            return;
        }
        ActionPlayParam play = ReferenceEquals(gmc.getCurrentPlayParam(), _plays[0]) ? _plays[1] : _plays[0];
        PlayParamEvent? finish = param.Action.onPlayFinish;
        play.SetFromPlayParam(param.Action);
        param.Action.onPlayFinish = finish;
        play.onPlayFinish = _onPlayFinish;
        play.forcePlay = true;
        gmc.play(play);
    }

    protected void DropDoingAction()
    {
        _doingAction?.ReturnPool();
        _doingAction = null;
    }

    /// <summary>What follows the clip of the action being done.</summary>
    protected virtual void AfterFinish(bool resumeIdle) { }

    /// <summary>The clip of a dropped action ends without anything to follow.</summary>
    private void OnPlayFinish()
    {
        if (_doingAction is not { } done) return;
        PlayParamEvent? finish = done.Action.onPlayFinish;
        bool resumeIdle = done.ResumeIdleOnFinish;
        finish?.Invoke();
        AfterFinish(resumeIdle);
    }
}
