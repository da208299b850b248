using System.Drawing;
using Yearlight.Battle;
using Yearlight.Battle.Effects;
using Yearlight.Battle.View;
using Yearlight.Data.Effects;
using Yearlight.Data.Fighters;
using Yearlight.Engine.Events;
using Yearlight.Fighters.Areas;
using Yearlight.Fighters.Movement;

namespace Yearlight.Fighters.Combat;

/// <summary>What a hit does to a player fighter: it also has a steel body, a real guard, gauges, combos and a voice.</summary>
public sealed partial class FighterMainBehitCtrl : FighterBehitCtrl
{
    private static readonly Fix64 CounterNoHurt = new(0.03f), LoopNoHurt = new(0.3f), LoopHurtTime = new(0.1f);
    private static readonly Fix64 LoopPush = Fix64.Twenty, PainfulDamage = new(150);

    private new FighterMain _fighter => (FighterMain)base._fighter;

    public override bool onRender()
    {
        bool isFree = base.onRender();
        if (isFree && _fighter.state.isSteelHurting) renderSteelBody();
        return isFree;
    }

    public override bool beHitAction(HitVO hitVO)
    {
        if (!base.beHitAction(hitVO)) return false;
        _fighter.tempNoHurt(CounterNoHurt, waitIdle: false);
        return true;
    }

    public override bool beforeHurt(HitVO hitVO, RectangleF hitRect)
    {
        SteelBodyType armour = _fighter.state.steelBodyType;
        if (armour == SteelBodyType.None) return true;
        if (hurtSteelBody(armour, hitVO, hitRect)) return false;
        _fighter.Buffs.RemoveBuff(BuffType.STEEL_BODY);
        return true;
    }

    /// <summary>True when the steel body takes the hit; it lets part of the damage through.</summary>
    public bool hurtSteelBody(SteelBodyType armour, HitVO hitVO, RectangleF hitRect)
    {
        if (IsPierced(armour, hitVO.IngoreSteelBody)) return false;
        loseHp(hitVO.Damage * (Fix64)Config.steelBodyLoseHpRate);
        if (!_fighter.isAlive) return false;
        _fighter.isAllowBeHit = AllowBeHitType.NEVER;
        _fighter.state.isSteelHurting = true;
        _beHitGap = (Fix64)Config.steelBodyGap;
        EffectParam? effect = armour switch
        {
            SteelBodyType.Lite => EffectCtrl.DEFINE?.hitSteelBody,
            SteelBodyType.Heavy => EffectCtrl.DEFINE?.hitSteelBodyHeavy,
            _ => null,
        };
        EffectCtrl.I?.doEffect(EffectRunType.HIT, effect, ClashRules.Middle(hitRect), _fighter.getDirect(), null, -1);
        GainQi(hitVO, Config.addQiByHurtDamagePercent);
        return true;
    }

    public void renderSteelBody()
    {
        if (_beHitGap <= Fix64.Zero) _fighter.state.isSteelHurting = false;
    }

    /// <summary>At least 1; a defence rate above 1 spares, one below costs more.</summary>
    public override Fix64 calcuteDamage(HitVO hitVO)
    {
        Fix64 damage = base.calcuteDamage(hitVO);
        return Fix64.Max(damage + damage * (Fix64.One - _fighter.runData.defenseRate), Fix64.One);
    }

    public override void doHurt(HitVO hitVO, RectangleF hitRect, out Fix64Vector2 hitVec, out Fix64 damage)
    {
        GainQi(hitVO, Config.addQiByHurtDamagePercent);
        bool isCounter = _fighter.state.AttackIng();
        bool isInfinite = NoteHit(hitVO);
        EffectCtrl.I?.EndPerformance(_fighter);
        hitVec = StartHurt(hitVO);
        damage = Fix64.Zero;
        if (isInfinite) return;
        damage = calcuteDamage(hitVO);
        if (isCounter)
        {
            ShowWord(SpWordType.COUNTER);
            damage *= (Fix64)Config.hurtBreakAttackDamageRate;
        }
        hurtDeBuff(hitVO);
    }

    public override bool loseHp(Fix64 v)
    {
        if (!base.loseHp(v)) return false;
        FighterEvent.dispatch(FighterEventType.LOSE_HP, _fighter, Boxed.Int((int)(long)v));
        return true;
    }

    public override void afterHurt(HitVO hitVO, RectangleF hitRect, Fix64Vector2 hitVec, Fix64 damage)
    {
        base.afterHurt(hitVO, hitRect, hitVec, damage);
        if (_fighter.MC?.hasAnimate(HurtPoses.Clip) != true) return;
        if (hitVO.HurtType == HurtType.HurtFly)
        {
            if (_fighter.isAlive) playHurtVoice(0.4f);
            else playDieVoice();
        }
        else if (hitVO.HurtType == HurtType.Hurt && damage > PainfulDamage) playHurtVoice(0.3f);
    }

    public override Fix64 getBeHurtGap(HitVO hitVO) => OwnGap(hitVO);

    public override void onDead() => playDieVoice();

    public override void HurtResume()
    {
        _fighter.tempNoHurt((Fix64)Config.hurtInvincibleTime, waitIdle: false);
        _fighter.idle();
    }

    public bool checkInfinite(HitVO hitVO) => CheckInfiniteLogic.checkInfinite(hitVO, _hurtHistory);

    /// <summary>A further strike of the very hit that the attacker landed last.</summary>
    public bool checkSameHitVO(HitVO hitVO) =>
        hitVO.owner != null && _hurtHistory.TryGetValue(hitVO.owner, out HurtHistoryVO? known) && known.GetLastHitVO() == hitVO;

    /// <summary>The attacker's combo goes on.</summary>
    public void addTargetHits() => _currentHitVO?.ownerFighter?.runData.addHits();

    public void addHurtHits(HitVO hitVO)
    {
        if (hitVO.owner is not { } attacker) return;
        if (!_hurtHistory.TryGetValue(attacker, out HurtHistoryVO? known))
        {
            known = HurtHistoryVO.Get();
            known.startFrame = GameCtrl.I?.GameRoundFrame ?? 0;
            _hurtHistory.Add(attacker, known);
        }
        known.Add(hitVO);
    }

    private static bool IsPierced(SteelBodyType armour, SteelBodyType strength) => armour switch
    {
        SteelBodyType.Lite => strength is SteelBodyType.Lite or SteelBodyType.Heavy,
        SteelBodyType.Heavy => strength == SteelBodyType.Heavy,
        _ => false,
    };

    /// <summary>Notes the hit for combo and history; true when it is one of an endless combo, which it then neuters.</summary>
    private bool NoteHit(HitVO hitVO)
    {
        if (checkSameHitVO(hitVO))
        {
            addTargetHits();
            return false;
        }
        bool isInfinite = checkInfinite(hitVO);
        addTargetHits();
        if (!isInfinite)
        {
            addHurtHits(hitVO);
            return false;
        }
        hitVO.maxHits = 1;
        hitVO.Damage = Fix64.Zero;
        hitVO.HurtTime = LoopHurtTime;
        hitVO.HitVector.X += LoopPush;
        _fighter.tempNoHurt(LoopNoHurt, waitIdle: false);
        return true;
    }

    private void GainQi(HitVO hitVO, float share) => _fighter.runData.AddQi(hitVO.Damage * (Fix64)share);

    private void ShowWord(SpWordType word) => GameCtrl.I?.UICtrl?.ShowSpWord(_fighter, word);
}
