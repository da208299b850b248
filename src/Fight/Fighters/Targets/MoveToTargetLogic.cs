using Yearlight.Battle;
using Yearlight.Data.Fighters;

namespace Yearlight.Fighters.Targets;

/// <summary>Places a fighter beside another one, and turns it.</summary>
public static class MoveToTargetLogic
{
    public static void MoveToTarget(BaseFighter? fighter, BaseFighter? target, MoveToTargetVO param)
    {
        if (fighter != null) MoveToTarget(fighter, target, param, fighter.GetPos());
    }

    public static void MoveToTarget(BaseFighter? fighter, BaseFighter? target, MoveToTargetVO param, Fix64Vector2 startPos)
    {
        if (fighter == null || target == null) return;
        fighter.SetPos(getMovePos(fighter, startPos, param, target.GetPos()));
        if (fighter is FighterMain player)
            FixPositionLogic.fixPlayerPosition(player, GameCtrl.I?.getGameModeCtrl()?.getPlayers(), param.enabX, param.enabY);
        Turn(fighter, target, param);
    }

    /// <summary>To the first of several, or to the last one.</summary>
    public static void MoveToTarget<T>(BaseFighter? fighter, List<T>? targets, MoveToTargetVO param, OrderType orderType) where T : BaseFighter
    {
        if (targets is { Count: > 0 }) MoveToTarget(fighter, orderType == default ? targets[0] : targets[^1], param);
    }

    /// <summary>The place, kept in range; one outside of the stage turns over to the target's other side.</summary>
    public static Fix64Vector2 getMovePos(BaseFighter fighter, Fix64Vector2 startPos, MoveToTargetVO param, Fix64Vector2 targetPos)
    {
        Fix64Vector2 place = startPos;
        if (param.enabX) place.X = PlaceX(fighter, startPos.X, param, targetPos.X);
        if (!param.enabY) return place;
        place.Y = targetPos.Y + param.offset.Y;
        if (param.checkRangeY) place.Y = InRange(place.Y, startPos.Y + param.rangeY.X, startPos.Y + param.rangeY.Y);
        return place;
    }

    public static void Turn(BaseFighter fighter, IGameSprite? target, MoveToTargetVO param)
    {
        if (param.changeDirect) setDirectToTarget(fighter, target);
        if (param.sameDirect) sameDirectToTarget(fighter, target);
    }

    /// <summary>Faces the target; one at the very same place counts as being on the left.</summary>
    public static void setDirectToTarget(BaseFighter? fighter, IGameSprite? target)
    {
        if (fighter != null && target != null) fighter.SetDir(fighter.GetPos().X < target.GetPos().X ? Fix64.One : Fix64.M1);
    }

    public static void sameDirectToTarget(BaseFighter? fighter, IGameSprite? target)
    {
        if (fighter != null && target != null) fighter.SetDir(target.GetDir());
    }

    private static Fix64 PlaceX(BaseFighter fighter, Fix64 start, MoveToTargetVO param, Fix64 target)
    {
        Fix64 facing = fighter.GetDir(), offset = param.offset.X * facing, x = target + offset;
        if (param.checkRangeX)
            x = facing > Fix64.Zero
                ? InRange(x, start + param.rangeX.X, start + param.rangeX.Y)
                : InRange(x, start - param.rangeX.Y, start - param.rangeX.X);
        bool isFine = fighter.IsAllowOutMap() || offset == Fix64.Zero || GameCtrl.I?.spritesCtrl.IsPosInMapBounds(x) != false;
        return isFine ? x : target - offset;
    }

    /// <summary>Of crossed limits the upper one wins.</summary>
    private static Fix64 InRange(Fix64 value, Fix64 low, Fix64 high) => Fix64.Min(Fix64.Max(value, low), high);
}
