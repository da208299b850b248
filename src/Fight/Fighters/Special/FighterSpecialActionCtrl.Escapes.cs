using Yearlight.Battle.Clips;
using Yearlight.Battle.Effects;
using Yearlight.Data.Effects;
using Yearlight.Data.Fighters;
using Yearlight.Engine;
using Yearlight.Engine.Events;
using Yearlight.Fighters.Actions;
using Yearlight.Fighters.Combat;
using Yearlight.Input;

namespace Yearlight.Fighters.Special;

/// <summary>Ways out of trouble: getting up at once, and breaking out of a combo.</summary>
public sealed partial class FighterSpecialActionCtrl
{
    private static readonly Fix64 BreakCost = Fix64.Hundred;
    private static readonly Fix64 RollBack = new(5), RollBackDamping = new(0.2f), ReplaceDistance = new(4), ArmourTime = Fix64.Two;
    private static readonly Fix64 AfterBurst = new(0.03f);
    private const float ReplaceTime = 1, ExplodeDelay = 0.1f;

    private readonly PlayParamEvent _stoodUpFast;
    private readonly GameUtils.DelayCallHandler _explode, _replace;

    /// <summary>Bursts with energy: a blow around the fighter, which then stands like a rock for a while.</summary>
    public void energyExplore()
    {
        _fighter.PlayEffect(EffectCtrl.DEFINE?.energyExplodePre, 1);
        EffectCtrl.I?.lightEffect(LightEffectType.OFF, 0);
        GameUtils.delayCall(_explode, ExplodeDelay, false);
    }

    private bool IsStillFighting => _fighter is { Exists: true, isAlive: true, IsActive: true };

    private void renderFastStand(IInput input)
    {
        if (State.actionState == FighterActionState.HURT_JUST_DOWN && !Run.energyOver
            && !_fighter.Clips.isHeavyDownAttack && CanBreakOut() && input.fastStand()) doFastStand();
    }

    private void doFastStand()
    {
        DoActionParamVO request = Breaking("quick_up");
        request.StopMove = false;
        request.Action.onPlayFinish = _stoodUpFast;
        if (!_fighter.Actions.doAction(request)) return;
        _fighter.isAllowBeHit = AllowBeHitType.ONLY_CATCH;
        State.actionState = FighterActionState.FAST_STAND;
        Run.loseEnergy((Fix64)Config.energyLoseQuickUp);
        _fighter.Movement.applyForceX(-RollBack * _fighter.GetDir(), RollBackDamping);
        _fighter.ShowOwnTrail();
    }

    private void StoodUpFast() => _fighter.tempNoHurt((Fix64)Config.fastStandInvincibleTime, waitIdle: false);

    private void renderHurtBreak(IInput input)
    {
        if (State.actionState != FighterActionState.HURT_ING || Run.qi < BreakCost || Run.qiGhost < BreakCost
            || !CanBreakOut()) return;
        FighterBehitCtrl reaction = _fighter.Hurt;
        HitVO hit = reaction.currentHitVO!;
        if (hit.fighterState?.BishaIng() == true || reaction.isHurtedByCatch || hit.IngoreDefense) return;
        if (input.hurtBreak()) doHurtBreak();
    }

    /// <summary>Only early in a combo.</summary>
    private bool CanBreakOut() => _fighter.Hurt.currentHitVO != null && _fighter.Hurt.isHurtInFrame(BreakOutFrames);

    private void doHurtBreak()
    {
        if (State.actionState == FighterActionState.HURT_BREAK) return;
        Run.LoseQi(BreakCost);
        Run.qiGhost -= BreakCost;
        State.actionState = FighterActionState.HURT_BREAK;
        if (_fighter.BaseData?.seriesType == SeriesType.CORVAN)
        {
            _fighter.tempNoHurt(AfterBurst, waitIdle: true);      // a blow ahead of the burst would have a held key pay again
            energyExplore();
        }
        else Replace();
        FighterEvent.dispatch(FighterEventType.HURT_BREAK, _fighter);
    }

    private void doEnergyExplore()
    {
        EffectCtrl.I?.resumeLightEffect();
        if (!IsStillFighting) return;
        EffectCtrl.I?.doFighterEffect(EffectCtrl.DEFINE?.energyExplode, _fighter);
        _fighter.Buffs.AddBuff(new FighterBuffVO(BuffType.STEEL_BODY, SteelBodyType.Heavy, ArmourTime));
        _fighter.idle();
    }

    /// <summary>Leaves something in its place and stands elsewhere, while the world waits.</summary>
    private void Replace()
    {
        EffectCtrl.I?.freeze();
        GameUtils.lockGameObjectTimeScale(_fighter, Fix64.One);
        _fighter.PlayEffect(EffectCtrl.DEFINE?.sellumFog, 1);
        _fighter.PlayEffect(EffectCtrl.DEFINE?.replaceSkill, 1);
        EffectCtrl.I?.lightEffect(LightEffectType.OFF, 0);
        _fighter.controlAble = false;
        _fighter.isAllowBeHit = AllowBeHitType.NEVER;
        _fighter.strenghCross = true;
        Fix64Vector2 at = _fighter.GetPos();
        _fighter.SetPos(new Fix64Vector2(at.X + ReplaceDistance * _fighter.GetDir(), at.Y));
        _fighter.idle();
        _fighter.PlayEffect(EffectCtrl.DEFINE?.sellumFog, 1);
        FaceTarget();
        GameUtils.delayCall(_replace, ReplaceTime, true);
    }

    /// <summary>The world goes on whatever has become of the fighter.</summary>
    private void doReplaceSkill()
    {
        EffectCtrl.I?.resumeFreeze();
        EffectCtrl.I?.resumeLightEffect();
        GameUtils.unLockGameObjectTimeScale(_fighter);
        if (!_fighter.Exists) return;
        _fighter.controlAble = true;
        if (IsStillFighting) _fighter.idle();
    }
}
