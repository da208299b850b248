using Yearlight.Data.Fighters;
using Yearlight.Fighters.Movement;

namespace Yearlight.Fighters.Targets;

/// <summary>Following the target, and holding it.</summary>
public sealed partial class FighterTargetCtrl
{
    /// <summary>So close to its place, a follower rests.</summary>
    private static readonly Fix64 WeakestFollow = new(0.1f);

    private FollowTargetVO? _followingTarget;
    private Fix64Vector2 _followStartPos;
    private LockTargetRunVO? _lockTargetRunVO;

    public void followTarget(FollowTargetVO follow)
    {
        _followingTarget = follow;
        _followStartPos = _fighter.GetPos();
    }

    public void endFollowTarget() => _followingTarget = null;

    /// <summary>Holds the current target, if it is a player fighter; it floats and lets everybody through.</summary>
    public void LockTargetPosition(LockTargetVO param)
    {
        if (getCurrentTargetFighter() is not { } target) return;
        Release();      // taken anew, it is let go as it was before the first hold
        _lockTargetRunVO = new LockTargetRunVO(param, target);
        target.Movement.setApplyG(false);
        target.isCross = true;
        HurtPoses.Hold(target.MC, param.offset);
    }

    public void EndLockTargetPosition() => HurtPoses.LetGo(Release()?.MC);

    private BaseFighter? Release()
    {
        if (_lockTargetRunVO is not { } held) return null;
        _lockTargetRunVO = null;
        if (held.getCurTarget() is not { } target) return null;
        target.Movement.setApplyG(held.orgApplyG);
        target.isCross = held.orgCross;
        return target;
    }

    private void renderFollowTarget()
    {
        if (_followingTarget is not { } follow) return;
        if (getCurrentTarget() is not { } target)
        {
            endFollowTarget();
            return;
        }
        if (follow.enabX && follow.enabY && follow.followSpd == default)
        {
            MoveToTargetLogic.MoveToTarget(_fighter, target, follow, _followStartPos);
            return;
        }
        Fix64Vector2 goal = MoveToTargetLogic.getMovePos(_fighter, _followStartPos, follow, target.GetPos());
        Fix64Vector2 way = goal - _fighter.GetPos();
        if (follow.enabX && follow.followSpd.X > Fix64.Zero) Pull.X(_fighter, way.X, follow.followSpd.X, WeakestFollow);
        else if (follow.enabX) _fighter.SetPosX(goal.X, isSmooth: true);
        if (follow.enabY && follow.followSpd.Y > Fix64.Zero) Pull.Y(_fighter, way.Y, follow.followSpd.Y, WeakestFollow);
        else if (follow.enabY) _fighter.SetPosY(goal.Y, isSmooth: true);
        MoveToTargetLogic.Turn(_fighter, target, follow);
    }

    private void renderLockTargetPosition()
    {
        if (_lockTargetRunVO is { } held && held.getCurTarget() is { } target) Holding.Render(_fighter, target, held.param);
    }
}
