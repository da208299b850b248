using Yearlight.Data.Fighters;
using Yearlight.Engine;

namespace Yearlight.Fighters.Targets;

/// <summary>Ties an effect fighter to its owner: it follows the owner, or carries it along.</summary>
public sealed class FighterOwnerCtrl : FighterCtrl
{
    private IGameSprite? _owner;
    private FighterMain? _ownerFighter;
    private FollowTargetVO? _followingOwner;
    private LockTargetVO? _lockOwner;

    public override void init(BaseFighter fighter)
    {
        base.init(fighter);
        OnChangeOwner();
    }

    public void OnChangeOwner()
    {
        _owner = _fighter.getOwner();
        if (_owner != null) _ownerFighter = GameUtils.FetchGameSpriteOwner<FighterMain>(_owner);
    }

    /// <summary>The player fighter at the end of the line of owners.</summary>
    public FighterMain? getOwnerFighter() => _ownerFighter;

    public void setDirectToOwner() => MoveToTargetLogic.setDirectToTarget(_fighter, _owner);

    public void sameOwnerDirect() => MoveToTargetLogic.sameDirectToTarget(_fighter, _owner);

    public void moveToOwner(MoveToTargetVO param) => MoveToTargetLogic.MoveToTarget(_fighter, _ownerFighter, param);

    public void followOwner(FollowTargetVO param) => _followingOwner = param;

    public void endFollowTarget() => _followingOwner = null;

    public void LockOwnerPosition(LockTargetVO param)
    {
        if (_owner != null) _lockOwner = param;
    }

    public void EndLockTargetPosition() => _lockOwner = null;

    public void SetOwnerVisible(bool visible) => _owner?.setVisible(visible);

    public bool IsOwnerInCheckArea() => _fighter.assetSprite?.runCheckArea?.isHitTarget(_owner) ?? false;

    public void setTargetVelocity(Fix64Vector2 vec, Fix64Vector2 damping) => _ownerFighter?.Movement.applyForce(vec, damping);

    public override void RenderAfter()
    {
        renderFollowOwner();
        renderLockOwnerPosition();
    }

    public override void onResetStatus()
    {
        _followingOwner = null;
        _lockOwner = null;
    }

    public override void onDestroy()
    {
        onResetStatus();
        _owner = _ownerFighter = null;
    }

    private void renderFollowOwner()
    {
        if (_followingOwner is not { } follow) return;
        if (_ownerFighter is not { } owner)
        {
            endFollowTarget();
            return;
        }
        if (follow.followSpd == default)
        {
            MoveToTargetLogic.MoveToTarget(_fighter, owner, follow);
            return;
        }
        Fix64Vector2 at = _fighter.GetPos(), ownerAt = owner.GetPos();
        Fix64Vector2 goal = new(ownerAt.X + follow.offset.X * owner.GetDir(), ownerAt.Y + follow.offset.Y);
        if (follow.enabX && follow.followSpd.X > Fix64.Zero) Pull.X(_fighter, goal.X - at.X, follow.followSpd.X);
        else if (follow.enabX) _fighter.SetPos(new Fix64Vector2(goal.X, at.Y), isSmooth: true);
        if (follow.enabY && follow.followSpd.Y > Fix64.Zero) Pull.Y(_fighter, goal.Y - at.Y, follow.followSpd.Y);
        else if (follow.enabY) _fighter.SetPos(new Fix64Vector2(at.X, goal.Y), isSmooth: true);
        MoveToTargetLogic.Turn(_fighter, _owner, follow);
    }

    private void renderLockOwnerPosition()
    {
        if (_lockOwner == null) return;
        if (_owner is BaseFighter held) Holding.Render(_fighter, held, _lockOwner);
        else _lockOwner = null;
    }
}
