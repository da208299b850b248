using Yearlight.Battle;
using Yearlight.Data.Events;
using Yearlight.Data.Fighters;
using Yearlight.Engine;
using Yearlight.Engine.Models;
using Yearlight.Fighters.Actions;
using Yearlight.Fighters.Combat;

namespace Yearlight.Fighters.Targets;

/// <summary>A fighter's enemies, and what it does with the one that it fights: face it, reach it, follow it, hold it.</summary>
public sealed partial class FighterTargetCtrl : FighterCtrl
{
    private static readonly Fix64 FarAway = new(1000);

    /// <summary>So much nearer must another enemy be to draw the fighter away from the one that it fights.</summary>
    private static readonly Fix64 Head = Fix64.Half;

    private readonly List<BaseFighter> _targets = new(16);
    private readonly List<AllowBeHitType> _checkBehitTypes = new(4);
    private readonly List<AllowBeHitType> _askedBehitTypes = new(4);
    private BaseFighter? _currentTarget;
    private Fix64 _idleStay;
    private FighterActionVO _checkAction;

    public override FighterCtrlRenderResult Render()
    {
        renderTargetChecker();
        renderFollowTarget();
        return FighterCtrlRenderResult.Normal;
    }

    public override void RenderAfter()
    {
        renderLockTargetPosition();
        renderAutoSetDirect();
    }

    public override void onIdle()
    {
        _idleStay = Fix64.Zero;
        updateTargets();
    }

    public override void onFighterAdded() => updateTargets();

    public override void onResetStatus()
    {
        _checkAction = default;
        endFollowTarget();
        EndLockTargetPosition();
    }

    public override void onDestroy()
    {
        _targets.Clear();
        _currentTarget = null;
        _checkAction = default;
        _followingTarget = null;
        _lockTargetRunVO = null;
    }

    /// <summary>Lists the living enemies; the nearest fighter becomes the target, and what they have called up only when it is alone.</summary>
    public void updateTargets()
    {
        BaseFighter? last = _currentTarget;
        _targets.Clear();
        _currentTarget = null;
        if (_fighter.getTeam() is not { } team || GameCtrl.I?.spritesCtrl is not { } sprites) return;
        sprites.getTargets(team.id, _targets);
        _targets.RemoveAll(static enemy => !enemy.isAlive || !enemy.IsActive);
        Fix64 nearest = FarAway;
        foreach (BaseFighter enemy in _targets)
        {
            Fix64 distance = Fix64.Abs(enemy.GetPos().X - _fighter.GetPos().X) - (enemy == last ? Head : Fix64.Zero);
            if (enemy is not FighterMain) distance += Fix64.Hundred;
            if (distance >= nearest) continue;
            nearest = distance;
            _currentTarget = enemy;
        }
    }

    public BaseFighter? getCurrentTarget() => _currentTarget is { IsActive: true } target ? target : null;

    public FighterMain? getCurrentTargetFighter() => getCurrentTarget() as FighterMain;

    /// <summary>No enemy can be struck before he stands again.</summary>
    public bool AreAllThrown() => getCurrentTargetFighter()?.IsThrown == true && _targets.TrueForAll(static enemy => enemy is not FighterMain { IsThrown: false });

    public void setCurrentTarget(BaseFighter? target) => _currentTarget = target;

    public void setDirectToTarget() => MoveToTargetLogic.setDirectToTarget(_fighter, getCurrentTarget());

    public void sameDirectToTarget() => MoveToTargetLogic.sameDirectToTarget(_fighter, getCurrentTarget());

    public void moveToTarget(MoveToTargetVO param) => MoveToTargetLogic.MoveToTarget(_fighter, getCurrentTarget(), param);

    public void setTargetVelocity(Fix64Vector2 vec, Fix64Vector2 damping) =>
        getCurrentTarget()?.Movement.applyForce(vec, damping);

    /// <summary>How far in front the target is (behind is negative), and how far above or below.</summary>
    public Fix64Vector2 getTargetDistance(IGameSprite? target)
    {
        if (target == null) return default;
        Fix64Vector2 way = target.GetPos() - _fighter.GetPos();
        return new Fix64Vector2(_fighter.getDirect() == 1 ? way.X : -way.X, Fix64.Abs(way.Y));
    }

    public Fix64Vector2 getNearestTargetDistance()
    {
        var nearest = new Fix64Vector2(FarAway, FarAway);
        foreach (BaseFighter target in _targets)
        {
            Fix64Vector2 distance = getTargetDistance(target);
            if (nearest.X + nearest.Y > distance.X + distance.Y) nearest = distance;
        }
        return nearest;
    }

    /// <summary>Lists the enemies close by that accept one of these kinds of hit.</summary>
    public void GetNearTargetBodyList(IReadOnlyList<AllowBeHitType> allowBeHitTypes, Fix64Vector2 range, List<IGameSprite> bodies)
    {
        bodies.Clear();
        updateTargets();
        foreach (BaseFighter target in _targets)
        {
            Fix64Vector2 way = target.GetPos() - _fighter.GetPos();
            if (Fix64.Abs(way.X) < range.X && Fix64.Abs(way.Y) < range.Y && allowBeHitTypes.Contains(target.allowBeHit())) bodies.Add(target);
        }
    }

    public bool IsTargetInCheckArea(List<AllowBeHitType> allowBeHitTypes) =>
        _fighter.assetSprite?.runCheckArea?.isHitAnyTarget(_targets, allowBeHitTypes) ?? false;

    public bool IsTargetInCheckArea(CheckHitTargetBeHitType type)
    {
        setCheckBehitTypes(_askedBehitTypes, type);
        return IsTargetInCheckArea(_askedBehitTypes);
    }

    /// <summary>The action starts as soon as a target stands in the check area.</summary>
    public void setCheckHitAction(FighterActionVO action, CheckHitTargetBeHitType type)
    {
        _checkAction = action;
        setCheckBehitTypes(_checkBehitTypes, type);
    }

    public void SetTargetVisible(bool visible) => getCurrentTarget()?.setVisible(visible);

    public void addTargetBuff(FighterBuffVO buff) => getCurrentTarget()?.Buffs.AddBuff(buff);

    /// <summary>Removes a buff from the target; of custom ones, on request, only those with this text.</summary>
    public void removeTargetBuff(BuffType type, string? text)
    {
        if (getCurrentTarget()?.Buffs is not { } buffs) return;
        if (type == BuffType.CUSTOM && !string.IsNullOrEmpty(text)) buffs.RemoveCustomBuff(text);
        else buffs.RemoveBuff(type);
    }

    /// <summary>An empty list filters nothing.</summary>
    public static void setCheckBehitTypes(List<AllowBeHitType> list, CheckHitTargetBeHitType type)
    {
        list.Clear();
        if (type == CheckHitTargetBeHitType.CatchableToo) list.Add(AllowBeHitType.ONLY_CATCH);
        if (type != CheckHitTargetBeHitType.Always) list.Add(AllowBeHitType.ANY);
    }

    private void renderTargetChecker()
    {
        if (_checkAction.name == null || !IsTargetInCheckArea(_checkBehitTypes)) return;
        DoActionParamVO request = DoActionParamVO.Create(_checkAction);
        request.BreakDoingAction = true;
        request.StopMove = false;
        _fighter.Actions.doAction(request);
        _checkAction = default;
    }

    /// <summary>Who stands about for long turns to its enemy.</summary>
    private void renderAutoSetDirect()
    {
        if (_fighter.MC?.getCurrentStateName() != "idle")
        {
            _idleStay = Fix64.Zero;
            return;
        }
        _idleStay += GameUtils.getFixedGameDeltaTime(_fighter);
        if (_idleStay <= (Fix64)GlobalModel.I.gameConfigModel.autoDirectOnIdleHold) return;
        updateTargets();      // others may have come, or come nearer
        setDirectToTarget();
        _idleStay = Fix64.Zero;
    }
}
