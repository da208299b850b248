using System.Drawing;
using Yearlight.Battle;
using Yearlight.Battle.Effects;
using Yearlight.Battle.View.Particles;
using Yearlight.Core.Snapshots;
using Yearlight.Data.Fighters;
using Yearlight.Engine;
using Yearlight.Engine.Models;
using Yearlight.Fighters.Actions;
using Yearlight.Fighters.Areas;
using Yearlight.Fighters.Clips;
using Yearlight.Fighters.Movement;
using Yearlight.Fighters.Snapshots;

namespace Yearlight.Fighters.Combat;

/// <summary>
/// What a hit does to a fighter: ignored, countered, guarded or suffered. It also runs the times of hurt, guard stun and
/// the moment after a hit in which no other one lands. Effect fighters and assists use it as it is.
/// </summary>
public class FighterBehitCtrl : FighterCtrl
{
    private static readonly Fix64 _dampingRate = new(0.03f);
    private static readonly Fix64 _reactionDampingRate = new(0.08f);
    private static readonly Fix64 AirLift = Fix64.Half;
    private static readonly Fix64 LighterBy = Fix64.Ten, HeavierBy = Fix64.Fifty, LeastShare = new(0.1f);

    protected readonly GameMap<IGameSprite, HurtHistoryVO> _hurtHistory = new(16);
    protected Fix64 _beHitGap;
    protected Fix64 _hurtHoldTime;
    protected Fix64 _defenseHoldTime;
    protected HitVO? _currentHitVO { get; private set => HitVO.Keep(ref field, value); }

    /// <summary>Off while training: hit points end, the fighter does not.</summary>
    public bool isAllowDie { get; set; } = true;

    /// <summary>The running hurt comes from a catch that cannot be guarded.</summary>
    public bool isHurtedByCatch { get; protected set; }

    /// <summary>Guard stun against hits that throw.</summary>
    public Fix64 defenseFlyTime { get; private set; }

    public GameMap<IGameSprite, HurtHistoryVO> hurtHistory => _hurtHistory;

    public HitVO? currentHitVO => _currentHitVO;

    protected static GameConfigModel Config => GlobalModel.I.gameConfigModel;

    public override void init(BaseFighter fighter)
    {
        base.init(fighter);
        defenseFlyTime = (Fix64)Config.defenseFlyTime;
    }

    public override FighterCtrlRenderResult Render()
    {
        onRender();
        return FighterCtrlRenderResult.Normal;
    }

    /// <summary>A hit arrives; the overlap of the two areas only places effects.</summary>
    public void behit(HitVO? hitVO, RectangleF hitRect)
    {
        if (hitVO == null || _fighter.isAllowBeHit == AllowBeHitType.NEVER) return;
        _currentHitVO = hitVO;
        if (hitVO.CheckFaceToFace && !checkFaceToFace(hitVO)) return;
        if (beHitAction(hitVO) || defense(hitVO, hitRect)) return;
        hurt(hitVO, hitRect);
    }

    public void hurt(HitVO hitVO, RectangleF hitRect)
    {
        if (!beforeHurt(hitVO, hitRect)) return;
        doHurt(hitVO, hitRect, out Fix64Vector2 hitVec, out Fix64 damage);
        loseHp(damage);
        afterHurt(hitVO, hitRect, hitVec, damage);
    }

    /// <summary>Whether striker and defender look at each other.</summary>
    public bool checkFaceToFace(HitVO hitVO)
    {
        if ((hitVO.ownerFighter ?? hitVO.owner) is not { } striker) return true;
        if (_fighter.GetDir() == striker.GetDir()) return false;
        return striker.GetPos().X < _fighter.GetPos().X ? striker.GetDir() > Fix64.Zero : striker.GetDir() < Fix64.Zero;
    }

    /// <summary>The times of one logic frame; true when the fighter is neither hurt nor in guard stun.</summary>
    public virtual bool onRender()
    {
        renderBeHitGap();
        if (_fighter.state.isHurting) renderHurt();
        else if (_fighter.state.isDefenseHiting) renderDefense();
        else return true;
        return false;
    }

    /// <summary>Takes the hit with an action of the fighter's own, a counter.</summary>
    public virtual bool beHitAction(HitVO hitVO)
    {
        FighterActionCtrl actions = _fighter.Actions;
        if (string.IsNullOrEmpty(actions.action.hurtAction.name)) return false;
        DoActionParamVO request = DoActionParamVO.Create(actions.action.hurtAction);
        request.BreakDoingAction = true;
        actions.doAction(request, ResetAllStatusOption.BeHitAction);
        return true;
    }

    /// <summary>False when the hit is absorbed.</summary>
    public virtual bool beforeHurt(HitVO hitVO, RectangleF hitRect) => true;

    public virtual Fix64 calcuteDamage(HitVO hitVO) => Fix64.Max(hitVO.Damage, Fix64.Zero);

    public virtual void doHurt(HitVO hitVO, RectangleF hitRect, out Fix64Vector2 hitVec, out Fix64 damage)
    {
        hitVec = StartHurt(hitVO);
        damage = calcuteDamage(hitVO);
        hurtDeBuff(hitVO);
    }

    public virtual bool loseHp(Fix64 v)
    {
        if (!_fighter.allowLoseHp) return false;
        BaseFighterRunVO run = _fighter.baseRunData;
        run.losingHp += v;
        run.hp -= v;
        if (isAllowDie && run.hp <= Fix64.Zero && _fighter.isAlive) onNoHp();      // one dies once
        return true;
    }

    /// <summary>Whoever listens to the death still sees the fighter alive.</summary>
    public virtual void onNoHp()
    {
        _fighter.onDie();
        _fighter.isAlive = false;
    }

    public virtual void afterHurt(HitVO hitVO, RectangleF hitRect, Fix64Vector2 hitVec, Fix64 damage)
    {
        EffectCtrl.I?.hitEffect(hitVO, ClashRules.Middle(hitRect), _fighter);
        FighterMcCtrl clips = _fighter.Clips;
        bool hasHurtClip = _fighter.MC?.hasAnimate(HurtPoses.Clip) ?? false;
        if (hasHurtClip && hitVO.HurtType == HurtType.HurtFly)
        {
            Fix64Vector2 push = reactionForce(hitVec);
            if (clips.hasHurtFlyAnimate() && _fighter is FighterMain)
            {
                clips.hurtFly(push.X, push.Y, showBeHit: true);
                return;
            }
            Log.Warning("no hurt fly animate");
        }
        _fighter.state.isHurting = true;
        _beHitGap = getBeHurtGap(hitVO);
        // A hit that only harms leaves the fighter free in the next frame.
        bool harmsOnly = hasHurtClip && hitVO.HurtType == HurtType.None;
        _hurtHoldTime = harmsOnly ? Fix64.Zero : Fix64.Max(hitVO.HurtTime, (Fix64)Config.hurtTimeMinimum);
        if (!hasHurtClip || harmsOnly) return;
        clips.hurtAnimate();
        beHitMove(hitVec.X, hitVec.Y);
    }

    /// <summary>How long no other hit lands.</summary>
    public virtual Fix64 getBeHurtGap(HitVO hitVO) => _fighter.isAlive ? OwnGap(hitVO) : Fix64.Zero;

    /// <summary>True when the hit was guarded. Effect fighters block without losing anything.</summary>
    public virtual bool defense(HitVO hitVO, RectangleF hitRect)
    {
        if (_fighter.state.actionState != FighterActionState.DEFENCE_ING) return false;
        EffectCtrl.I?.defenseEffect(hitVO.HitType, DefenseType.Hand, ClashRules.Middle(hitRect), _fighter);
        return true;
    }

    public virtual void onDead() { }

    /// <summary>A living fighter's hurt is over.</summary>
    public virtual void HurtResume()
    {
        if (_fighter.MC?.hasAnimate(HurtPoses.Clip) == true)
        {
            _fighter.idle();
            return;
        }
        _fighter.state.isHurting = false;
        _fighter.ResetAllStatus();
    }

    public void beHitMove(Fix64 vecx, Fix64 vecy) => beHitMove(vecx, vecy, _dampingRate);

    /// <summary>Pushes the fighter, and its attacker back.</summary>
    public void beHitMove(Fix64 vecx, Fix64 vecy, Fix64 dampingScale)
    {
        Fix64Vector2 push = reactionForce(new Fix64Vector2(vecx, vecy));
        _fighter.Movement.stopMoveImmediately();
        _fighter.Movement.applyForce(push, push * dampingScale);
    }

    /// <summary>Splits a push between defender and attacker by weight and walls, and answers the defender's part.</summary>
    public Fix64Vector2 reactionForce(Fix64Vector2 moveVec)
    {
        if (_currentHitVO?.owner is not BaseFighter attacker || !attacker.ApplyReactionForce()) return moveVec;
        Fix64 share = PushShare(attacker, moveVec.X);
        if (share < Fix64.One)
        {
            Fix64 recoil = moveVec.X * (Fix64.One - share);
            attacker.Movement.applyForceX(-recoil, recoil * _reactionDampingRate);
        }
        return new Fix64Vector2(moveVec.X * share, moveVec.Y);
    }

    /// <summary>The moment after a blow in which no other one lands is over.</summary>
    public void EndGap() => _beHitGap = Fix64.Zero;

    /// <summary>The attacker's combo is over.</summary>
    public void clearTargetHits() => _currentHitVO?.ownerFighter?.runData.clearHits();

    /// <summary>Whether the running hurt began less than so many frames ago.</summary>
    public bool isHurtInFrame(int limitFrame)
    {
        long now = GameCtrl.I?.GameRoundFrame ?? 0, start = now;
        List<IGameSprite> attackers = _hurtHistory.Keys;
        for (int i = 0; i < attackers.Count; i++) start = Math.Min(start, _hurtHistory.Get(attackers[i]).startFrame);
        return now - start < limitFrame;
    }

    public override void onIdle()
    {
        isHurtedByCatch = false;
        DropHistory();
        clearTargetHits();
        _currentHitVO = null;
    }

    public override void onDestroy()
    {
        DropHistory();
        _currentHitVO = null;
    }

    public override object? getSyncData()
    {
        var data = new FighterBehitCtrlSyncData { ctrlType = nameof(FighterBehitCtrl), isAllowDie = isAllowDie, isHurtedByCatch = isHurtedByCatch };
        foreach (IGameSprite attacker in _hurtHistory.Keys)
            if (attacker is IFrameSyncObject stored) data.hitTargetIds.Add(stored.GetSyncObjId());
        return data;
    }

    public override void updateSyncData(object? data)
    {
        if (data is not FighterBehitCtrlSyncData saved) return;
        isAllowDie = saved.isAllowDie;
        isHurtedByCatch = saved.isHurtedByCatch;
    }

    protected static Fix64 OwnGap(HitVO hitVO) => hitVO.HitGap != Fix64.Zero ? hitVO.HitGap : (Fix64)Config.hurtGap;

    /// <summary>Ends what the fighter was doing and answers how the hit pushes it.</summary>
    protected Fix64Vector2 StartHurt(HitVO hitVO)
    {
        _fighter.ResetAllStatus();
        _fighter.StopParticles(StopParticleSysType.Hurt);
        _fighter.state.actionState = FighterActionState.HURT_ING;
        _fighter.isCrossAirGround = hitVO.targetCrossAirFloor;
        isHurtedByCatch |= hitVO.IngoreDefense && hitVO.HitType is HitType.Catch or HitType.Catch2;
        Fix64Vector2 push = hitVO.HitVector;
        if (hitVO.owner is { } striker) push.X *= striker.GetDir();
        if (_fighter.state.isInAir && push.Y == Fix64.Zero) push.Y = AirLift;
        _fighter.isAllowBeHit = AllowBeHitType.NEVER;
        return push;
    }

    /// <summary>Elements leave something behind.</summary>
    protected void hurtDeBuff(HitVO hitVO)
    {
        FighterBuffCtrl buffs = _fighter.Buffs;
        Fix64 hold = (hitVO.HurtTime < Fix64.Zero ? Fix64.Two : hitVO.HurtTime) + new Fix64(3);
        if (hitVO.HitType == HitType.Fire)
            buffs.AddBuff(new FighterBuffVO(BuffType.FIRE, Fix64.MinMax(hitVO.Damage * LeastShare, Fix64.Two, Fix64.Twenty), hold));
        else if (hitVO.HitType == HitType.Ice) buffs.AddBuff(new FighterBuffVO(BuffType.ICE, hold));
        else if (hitVO.HitType == HitType.Thunder) buffs.AddBuff(new FighterBuffVO(BuffType.THUNDER, hold));
        else if (hitVO.HitType == HitType.Poision) buffs.AddBuff(new FighterBuffVO(BuffType.POISION, hold * Fix64.Two));
    }

    protected void renderBeHitGap()
    {
        if (_beHitGap <= Fix64.Zero || _fighter.isAllowBeHit != AllowBeHitType.NEVER) return;
        _beHitGap -= GameUtils.getFixedGameDeltaTime();
        if (_beHitGap <= Fix64.Zero) _fighter.isAllowBeHit = AllowBeHitType.ANY;
    }

    protected void renderHurt()
    {
        _hurtHoldTime -= GameUtils.getFixedGameDeltaTime();
        if (_hurtHoldTime > Fix64.Zero) return;
        if (_fighter.isAlive) HurtResume();
        else Fall();
        clearTargetHits();
        _currentHitVO = null;
        isHurtedByCatch = false;
    }

    protected void renderDefense()
    {
        if (!_fighter.isAlive) return;
        _defenseHoldTime -= GameUtils.getFixedGameDeltaTime();
        if (_defenseHoldTime <= Fix64.Zero) _fighter.state.isDefenseHiting = false;
    }

    /// <summary>A dead player fighter falls and lies; anything else has no more to show.</summary>
    private void Fall()
    {
        _fighter.state.clear();
        if (_fighter is not FighterMain) _fighter.onDead();
        else if (!_fighter.state.isInAir) _fighter.Clips.hurtDown();
        else
        {
            Fix64Vector2 force = _fighter.Movement.getForce();
            _fighter.Clips.hurtFly(force.X, force.Y, showBeHit: true);
        }
    }

    private void DropHistory()
    {
        if (_hurtHistory.Count == 0) return;
        foreach (IGameSprite attacker in _hurtHistory.Keys) _hurtHistory.Get(attacker).ReturnPool();
        _hurtHistory.Clear();
    }

    /// <summary>The defender's part of a push: nothing against a wall or when it is much heavier, all when it is lighter.</summary>
    private Fix64 PushShare(BaseFighter attacker, Fix64 pushX)
    {
        if ((_fighter.TouchSideTypeX == TouchBoundType.RIGHT && pushX > Fix64.Zero)
            || (_fighter.TouchSideTypeX == TouchBoundType.LEFT && pushX < Fix64.Zero)) return Fix64.Zero;
        Fix64 heavier = _fighter.Weight - attacker.Weight;
        if (heavier > HeavierBy) return Fix64.Zero;
        if (heavier < LighterBy) return Fix64.One;
        return Fix64.Min(attacker.Weight / (_fighter.Weight + attacker.Weight) + LeastShare, Fix64.One);
    }
}
