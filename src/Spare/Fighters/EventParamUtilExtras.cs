using Yearlight.Data.Fighters;
using Yearlight.Fighters.Events;

namespace Yearlight.Spare.Fighters;

/// <summary>Turns the earlier records about targets into what the fighters' controllers take.</summary>
public static class EventParamUtilExtras
{
    extension(EventParamUtil)
    {
        public static MoveToTargetVO ConvertMoveToTargetParam(MoveToTargetParamVO param) => Fill(new MoveToTargetVO(), param);

        public static FollowTargetVO ConvertFollowTargetParam(FollowTargetParamVO param)
        {
            FollowTargetVO follow = Fill(new FollowTargetVO(), param);
            follow.followSpd = Enabled(param, param.followSpdX, param.followSpdY);
            return follow;
        }

        public static LockTargetVO ConvertLockTargetParam(TargetLockPosParamVO param) => new()
        {
            lockByAimArea = param.offsetByAimArea,
            offset = new Fix64Vector2(param.offset),
            speed = new Fix64Vector2(param.speed),
        };
    }

    private static T Fill<T>(T target, MoveToTargetParamVO param) where T : MoveToTargetVO
    {
        (target.enabX, target.enabY, target.offset) = (param.enabX, param.enabY, Enabled(param, param.offsetX, param.offsetY));
        target.changeDirect = param.enabX && param.changeDirect;
        return target;
    }

    private static Fix64Vector2 Enabled(MoveToTargetParamVO param, float x, float y) =>
        new(param.enabX ? new Fix64(x) : Fix64.Zero, param.enabY ? new Fix64(y) : Fix64.Zero);
}
