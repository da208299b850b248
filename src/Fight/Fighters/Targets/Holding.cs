using Yearlight.Data.Fighters;

namespace Yearlight.Fighters.Targets;

/// <summary>Keeps a held fighter at its place beside the holder, at once or by pulling it there.</summary>
internal static class Holding
{
    public static void Render(BaseFighter holder, BaseFighter held, LockTargetVO param)
    {
        bool fromAim = param.lockByAimArea && holder.assetSprite?.runAimArea is { IsActiveAndEnabled: true, IsVUVActive: true };
        Fix64Vector2 from = fromAim ? holder.assetSprite!.runAimArea!.GetPos() : holder.GetPos();
        Fix64Vector2 place = new(from.X + param.offset.X * holder.GetDir(), from.Y + param.offset.Y);
        if (param.speed == default)
        {
            held.SetPos(place, isSmooth: true);
            return;
        }
        Fix64Vector2 at = held.GetPos();
        if (param.speed.X > Fix64.Zero) Pull.X(held, place.X - at.X, param.speed.X);
        else held.SetPos(new Fix64Vector2(place.X, at.Y), isSmooth: true);
        if (param.speed.Y > Fix64.Zero) Pull.Y(held, place.Y - at.Y, param.speed.Y);
        else held.SetPos(new Fix64Vector2(at.X, place.Y), isSmooth: true);
    }
}
