using System.Drawing;
using Yearlight.Battle.Effects;
using Yearlight.Battle.View;
using Yearlight.Data.Effects;
using Yearlight.Data.Fighters;
using Yearlight.Fighters.Areas;

namespace Yearlight.Fighters.Combat;

public sealed partial class FighterMainBehitCtrl
{
    private static readonly Fix64 _defenseDamping = new(0.1f), _defEnergyPer = new(0.2f);
    private static readonly Fix64 MostHitCost = Fix64.Fifty, BreakingHitCost = new(70), TooTired = Fix64.Ten;
    private static readonly Fix64 BreakDamage = new(0.1f), LeastBreakPush = new(5), MostBreakPush = Fix64.Ten;
    private static readonly Fix64 JustGuardStun = new(0.1f), AfterJustGuard = new(0.1f);
    private const float JustGuardFreeze = 0.2f;

    public override bool defense(HitVO hitVO, RectangleF hitRect)
    {
        if (_fighter.state.actionState != FighterActionState.DEFENCE_ING || hitVO.IngoreDefense || checkDefDirect(hitVO)) return false;
        bool isJust = justDefense(hitVO, hitRect);
        if (!isJust && breakDefense(hitVO))
        {
            doBreakDefense(hitVO, hitRect);
            return true;
        }
        loseHp(hitVO.Damage * (Fix64)Config.defenseLoseHpRate);
        if (!_fighter.isAlive)
        {
            _fighter.Clips.hurtFly(PushOf(hitVO), Fix64.Zero, showBeHit: false);
            return true;
        }
        _fighter.isAllowBeHit = AllowBeHitType.NEVER;
        _fighter.state.isDefenseHiting = true;
        _beHitGap = (Fix64)Config.defenseGap;
        if (isJust) return true;
        commonDefense(hitVO, hitRect);
        GainQi(hitVO, Config.addQiByDefenseDamagePercent);
        return true;
    }

    /// <summary>The guard looks away from the striker.</summary>
    public bool checkDefDirect(HitVO hitVO) =>
        hitVO.CheckDirect && hitVO.owner is { } striker && striker.GetDir() == _fighter.GetDir();

    /// <summary>Guarded in the last moment: the fight holds its breath, and the guard costs nothing.</summary>
    public bool justDefense(HitVO hitVO, RectangleF hitRect)
    {
        var limit = (Fix64)Config.justDefenseTime;
        if (_fighter.state.defenseHoldTime > limit) return false;
        ShowGuard(hitVO, hitRect);
        EffectCtrl.I?.freeze(JustGuardFreeze);
        Show(EffectCtrl.DEFINE?.justDefense, hitRect);
        ShowWord(SpWordType.JUST_DEFENSE);
        _defenseHoldTime = JustGuardStun * (hitVO.HurtType == HurtType.HurtFly
            ? defenseFlyTime
            : Fix64.Max(hitVO.HurtTime, (Fix64)Config.defenseTimeMinimum));
        _fighter.state.defenseHoldTime = limit + AfterJustGuard;      // further hits on this guard are ordinary ones
        return true;
    }

    /// <summary>Takes what the hit costs; true when the guard has no energy left.</summary>
    public bool breakDefense(HitVO hitVO)
    {
        FighterRunVO run = _fighter.runData;
        if (run.energy <= TooTired) return true;
        run.loseEnergy(hitVO.BreakDefenseSp ? run.energyMax * Fix64.Two
            : hitVO.BreakDefense ? BreakingHitCost
            : Fix64.Min(hitVO.Damage * _defEnergyPer, MostHitCost));
        return run.energy <= Fix64.Zero;
    }

    /// <summary>A broken guard suffers a weaker hit of its own kind.</summary>
    public void doBreakDefense(HitVO hitVO, RectangleF hitRect)
    {
        HitVO broken = hitVO.Clone();
        broken.Name = hitVO.Name.GetValueOrDefault() with { IsBreak = true };
        broken.Damage = hitVO.Damage * BreakDamage;
        _fighter.runData.energyOver = false;
        broken.HitVector = new Fix64Vector2(Fix64.MinMax(hitVO.HitVector.X, LeastBreakPush, MostBreakPush), Fix64.Zero);
        if (hitVO.HurtType == HurtType.HurtFly) broken.HitGap = (Fix64)Config.breakDefenseHurtFlyGap;
        broken.HurtType = HurtType.Hurt;
        broken.HurtTime = (Fix64)Config.breakDefenseHold;
        ShowWord(SpWordType.BREAK_DEFENSE);
        EffectCtrl.I?.hitEffect(HitType.PunchHeavy, ClashRules.Middle(hitRect), _fighter);
        Show(EffectCtrl.DEFINE?.breakDefense, hitRect);
        broken.Keep();
        hurt(broken, hitRect);
        broken.Forget();
    }

    public void commonDefense(HitVO hitVO, RectangleF hitRect)
    {
        ShowGuard(hitVO, hitRect);
        beHitMove(PushOf(hitVO), Fix64.Zero, _defenseDamping);
        _defenseHoldTime = hitVO.HurtType == HurtType.HurtFly
            ? defenseFlyTime
            : Fix64.Min(Fix64.Max(hitVO.HurtTime * Fix64.Half, (Fix64)Config.defenseTimeMinimum), defenseFlyTime);
    }

    private static Fix64 PushOf(HitVO hitVO) => hitVO.HitVector.X * (hitVO.owner?.GetDir() ?? Fix64.One);

    private void Show(EffectParam? effect, RectangleF hitRect) =>
        EffectCtrl.I?.doEffect(EffectRunType.NORMAL, effect, ClashRules.Middle(hitRect), _fighter.getDirect(), _fighter, -1);

    private void ShowGuard(HitVO hitVO, RectangleF hitRect) => EffectCtrl.I?.defenseEffect(
        hitVO.HitType, _fighter.param?.defenseType ?? DefenseType.Hand, ClashRules.Middle(hitRect), _fighter);
}
