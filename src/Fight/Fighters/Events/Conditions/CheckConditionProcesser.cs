using Yearlight.Data.Events;
using Yearlight.Data.Fighters;
using Yearlight.Fighters.Actions;
using Yearlight.Fighters.Targets;

namespace Yearlight.Fighters.Events.Conditions;

/// <summary>Cool-downs, landed hits, check areas, helpers and special states.</summary>
public sealed class CheckConditionProcesser : ConditionProcesser<CheckConditionParam>
{
    private readonly List<FighterEffectMain> _helpers = [];

    protected override bool ProcessCondition(CheckConditionParam param) =>
        CheckCoolDowns(param) || CheckHit(param.HitTargetCheck) || CheckAreas(param) || CheckHelpers(param)
        || CheckSpState(param)
        || param.randomPercent > 0;      // no chance: any positive value passes every time

    private bool CheckCoolDowns(CheckConditionParam param)
    {
        if (param.CheckCDOK == CustomChecker.Unset) return false;
        bool allReady = true;
        foreach (FighterActionType type in param.ActionCD) allReady &= baseFighter.Actions.isActionCDOK(type);
        return param.CheckCDOK.Asks(allReady);
    }

    private bool CheckHit(HitTargetChecker check) => check switch
    {
        HitTargetChecker.HIT => HasJustHit() && IsHurt(baseFighter.Targets.getCurrentTarget()),
        HitTargetChecker.HIT_OR_DEF => HasJustHit(),
        HitTargetChecker.MISS => !HasJustHit(),
        _ => false,
    };

    private bool HasJustHit() => baseFighter.Actions.IsJustHitTarget();

    private static bool IsHurt(BaseFighter? target) =>
        target != null && (target.state.Hurting() || target.state.actionState is FighterActionState.HURT_ING or FighterActionState.HURT_FLYING);

    private bool CheckAreas(CheckConditionParam param) =>
        (param.IsTargetInCheckArea != CustomChecker.Unset && param.IsTargetInCheckArea.Asks(baseFighter.Targets.IsTargetInCheckArea(param.CheckTargetBeHitType)))
        || (param.IsOwnerInCheckArea != CustomChecker.Unset && baseFighter.getCtrl<FighterOwnerCtrl>() is { } owner
            && param.IsOwnerInCheckArea.Asks(owner.IsOwnerInCheckArea()));

    /// <summary>At least one of these helpers is out, and all that are meet the rest.</summary>
    private bool CheckHelpers(CheckConditionParam param)
    {
        if (param.HasFighterEffect.Count == 0) return false;
        HelperTests.CollectHelpers(baseFighter, _helpers);
        bool any = false;
        foreach (FighterEffectMain helper in _helpers)
        {
            if (!helper.isAlive || helper.getEffectParam() is not { } definition || !param.HasFighterEffect.Contains(definition)) continue;
            if (!HelperTests.Does(helper, param.checkFighterEffectCurAction, param.checkFighterCustomParam)) return false;
            any = true;
        }
        return any;
    }

    private bool CheckSpState(CheckConditionParam param)
    {
        if (param.HasSpState == CustomChecker.Unset || baseFighter.getCtrl<FighterMainActionCtrl>() is not { } actions) return false;
        FighterSpStateParamVO? running = actions.GetSpState();
        bool isIt = running != null && (param.CheckSpStateTag == SpStateTag.ANY || param.CheckSpStateTag == running.StateTag);
        return param.HasSpState.Asks(isIt);
    }
}
