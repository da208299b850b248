using Yearlight.Data.Events;
using Yearlight.Data.Fighters;
using Yearlight.Engine;
using Yearlight.Fighters.Events.Conditions;
using SpSets = Yearlight.Data.Events.SpActionSets;
using SpHolds = Yearlight.Data.Events.SpHoldProperties;

namespace Yearlight.Fighters.Actions;

/// <summary>A stance, a charged form: for a while the fighter's own rules give way to those of a record.</summary>
public sealed class FighterSpStateRenderer
{
    private readonly Dictionary<FighterActionType, DoActionVO> actionDict = [];
    private FighterMain? _fighter;
    private FighterAction _action = null!;
    private Fix64 _renderTime;
    private Fix64 _holdTime;

    /// <summary>The running state; none once it has finished.</summary>
    public FighterSpStateParamVO? fighterSpStateParamVO { get; private set; }

    public bool IsActive => fighterSpStateParamVO != null;

    /// <summary>Starts a state. One that runs already leaves nothing behind but its age.</summary>
    public void Init(FighterMain fighter, FighterAction action, FighterSpStateParamVO record)
    {
        UndoProperties();
        _fighter = fighter;
        _action = action;
        fighterSpStateParamVO = record;
        actionDict.Clear();
        foreach (ContActionParamVO entry in record.Actions)
            if (entry.actionParam != null) actionDict.TryAdd(entry.type, entry.actionParam);
        _holdTime = (Fix64)record.holdTime;
        if (Sets(SpSets.ChangeSpeed)) fighter.runData.speedRate = (Fix64)record.moveSpeedRate;
        if (Sets(SpSets.ChangeJumpPower)) fighter.runData.jumpRate = (Fix64)record.jumpPowRate;
        HoldProperties();
    }

    /// <summary>Allows what the state allows, and on request opens its own actions.</summary>
    public void SetAllSpState(bool activeActions)
    {
        _action.allowFace = Sets(SpSets.AllowFace);
        _action.allowMove = Sets(SpSets.AllowMove);
        _action.allowJump = _action.allowJumpDown = Sets(SpSets.AllowJump);
        _action.allowDefense = Sets(SpSets.AllowDefense);
        _action.allowDash = Sets(SpSets.AllowDash);
        AllowAirMoves();
        HoldProperties();
        if (!activeActions) return;
        foreach (ContActionParamVO entry in fighterSpStateParamVO!.Actions) Open(entry);
    }

    /// <summary>One logic frame; true when the state has come to its end.</summary>
    public bool Render()
    {
        if (_fighter == null || fighterSpStateParamVO is not { } record) return false;
        ChangeGauges(record, GameUtils.getFixedGameDeltaTime());
        return IsFinished(record);
    }

    public void Finish(bool doFinishAction)
    {
        if (_fighter is not { } fighter || fighterSpStateParamVO is not { } record) return;
        UndoProperties();
        if (doFinishAction && !fighter.state.Hurting()) PlayFinishAction(fighter, record);
        if (record.finishFighterEffectAction && record.finishFighterEffectParam != null)
            fighter.Effects.ctrlFighterEffect(record.finishFighterEffectParam, record.finishFighterEffectCtrlVO?.gotoFrame);
        fighterSpStateParamVO = null;
        _fighter = null;
        _renderTime = Fix64.Zero;
    }

    public bool ContainsAction(FighterActionType type) => actionDict.ContainsKey(type);

    public string? GetActionName(FighterActionType type) => actionDict.GetValueOrDefault(type)?.action;

    public bool TryGetFinishAction(out FighterActionVO action) =>
        FighterActionVO.TryCreate(fighterSpStateParamVO?.finishAction, out action);

    public void TrySetActiveAction(FighterAction action, FighterActionType type)
    {
        if (actionDict.TryGetValue(type, out DoActionVO? own) && FighterActionVO.TryCreate(own, out FighterActionVO entry))
            action.setActive(type, entry);
    }

    public void SetAllActions(Action defaultAction)
    {
        if (DoesDefault(defaultAction)) SetAllSpState(activeActions: true);
    }

    public void ActiveAction(FighterActionType type, Action defaultAction)
    {
        if (!DoesDefault(defaultAction)) return;
        foreach (ContActionParamVO entry in fighterSpStateParamVO!.Actions)
            if (entry.type == type) Open(entry);
    }

    public void SetAllAirActions(Action defaultAction)
    {
        if (!DoesDefault(defaultAction)) return;
        _action.allowJump = _action.allowJumpDown = Sets(SpSets.AllowJump);
        _action.allowDash = Sets(SpSets.AllowDash);
        OpenOwn(FighterActionType.AttackAir, FighterActionType.ZH_Air, FighterActionType.BishaAir);
        AllowAirMoves();
    }

    public void SetDefenseActions(Action defaultAction)
    {
        if (!DoesDefault(defaultAction)) return;
        _action.allowJumpDown = Sets(SpSets.AllowJump);
        _action.allowDefense = Sets(SpSets.AllowDefense);
        OpenOwn(FighterActionType.Skill1, FighterActionType.Zhao2, FighterActionType.BishaSuper);
    }

    public void SetDashActions(Action defaultAction)
    {
        if (DoesDefault(defaultAction))
            OpenOwn(FighterActionType.Bisha, FighterActionType.BishaUp, FighterActionType.BishaSuper, FighterActionType.BishaAir);
    }

    public void SetTouchFloorAct(Action defaultAction)
    {
        if (DoesDefault(defaultAction)) OpenOwn(FighterActionType.Attack);
    }

    /// <summary>Does the fighter's own part unless the state replaces it, and says whether the state adds its part.</summary>
    private bool DoesDefault(Action defaultAction)
    {
        CommonConst.SpActionSetMode mode = fighterSpStateParamVO?.actionSetMode ?? CommonConst.SpActionSetMode.Unset;
        if (mode != CommonConst.SpActionSetMode.Limit) defaultAction();
        return mode != CommonConst.SpActionSetMode.Unset;
    }

    private bool Sets(SpSets set) => (fighterSpStateParamVO!.spActionSets & set) != 0;

    private bool Holds(SpHolds property) => (fighterSpStateParamVO!.spHoldProperties & property) != 0;

    private void AllowAirMoves()
    {
        _action.allowAirMove = _action.allowAirMoveLR = Sets(SpSets.AllowAirMoveLR);
        _action.allowAirMoveUpDown = Sets(SpSets.AllowAirMoveUpDown);
    }

    private void Open(ContActionParamVO entry)
    {
        if (FighterActionVO.TryCreate(entry.actionParam, out FighterActionVO action)) _action.setActive(entry.type, action);
    }

    private void OpenOwn(params ReadOnlySpan<FighterActionType> types)
    {
        foreach (FighterActionType type in types) TrySetActiveAction(_action, type);
    }

    private void HoldProperties()
    {
        FighterMain fighter = _fighter!;
        if (Holds(SpHolds.Cross)) fighter.isCross = true;
        if (Holds(SpHolds.CrossAirGround)) fighter.isCrossAirGround = true;
        if (Holds(SpHolds.UnHurt)) fighter.isAllowBeHit = AllowBeHitType.NEVER;
        if (Holds(SpHolds.UnHurtButCache)) fighter.isAllowBeHit = AllowBeHitType.ONLY_CATCH;
        if (Holds(SpHolds.UnApplyG)) fighter.Movement.setApplyG(false);
        if (Holds(SpHolds.SteelBody)) HoldSteelBody(fighter, SteelBodyType.Lite);
        if (Holds(SpHolds.SuperSteelBody)) HoldSteelBody(fighter, SteelBodyType.Heavy);
    }

    private void UndoProperties()
    {
        if (_fighter is not { } fighter || fighterSpStateParamVO == null) return;
        if (Sets(SpSets.ChangeSpeed)) fighter.runData.speedRate = Fix64.One;
        if (Sets(SpSets.ChangeJumpPower)) fighter.runData.jumpRate = Fix64.One;
        if (Holds(SpHolds.Cross)) fighter.isCross = false;
        if (Holds(SpHolds.CrossAirGround)) fighter.isCrossAirGround = false;
        if (Holds(SpHolds.UnHurt | SpHolds.UnHurtButCache)) fighter.isAllowBeHit = AllowBeHitType.ANY;
        if (Holds(SpHolds.UnApplyG)) fighter.Movement.setApplyG(true);
        if (Holds(SpHolds.SteelBody | SpHolds.SuperSteelBody)) HoldSteelBody(fighter, SteelBodyType.None);
    }

    private static void HoldSteelBody(FighterMain fighter, SteelBodyType type)
    {
        fighter.state.holdSteelBodyType = type;
        fighter.Effects.updateSteelBodyEffect();
    }

    private void ChangeGauges(FighterSpStateParamVO record, Fix64 step)
    {
        FighterRunVO run = _fighter!.runData;
        if (record.hp != 0) run.addHp(new Fix64(record.hp) * step, Fix64.One);
        if (record.qi < 0) run.LoseQi(new Fix64(-record.qi) * step);
        else if (record.qi > 0) run.qi += new Fix64(record.qi) * step;
        if (record.energy < 0) run.loseEnergy(new Fix64(-record.energy) * step);
        else if (record.energy > 0) run.energy += new Fix64(record.energy) * step;
        if (record.qiGhost != 0) run.qiGhost += new Fix64(record.qiGhost) * step;
    }

    private bool IsFinished(FighterSpStateParamVO record)
    {
        if (_holdTime > Fix64.Zero)
        {
            _renderTime += GameUtils.getFixedGameDeltaTime(_fighter!);
            if (_renderTime >= _holdTime) return true;
        }
        return StatusConditionUtil.checkFighterStatus(_fighter!, record.FinishOnStatus)
            || PropertyConditionUtil.checkProperty(record.finishConditions, _fighter!);
    }

    private static void PlayFinishAction(FighterMain fighter, FighterSpStateParamVO record)
    {
        if (!FighterActionVO.TryCreate(record.finishAction, out FighterActionVO action)) return;
        DoActionParamVO request = DoActionParamVO.Create(action);
        request.BreakDoingAction = true;
        fighter.Actions.doAction(request);
    }
}
