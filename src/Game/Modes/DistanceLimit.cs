using Yearlight.Engine;
using Yearlight.Fighters;

namespace Yearlight.Modes;

/// <summary>Keeps fighters within one picture: whoever moves outwards at the limit stays there.</summary>
public static class DistanceLimit
{
    /// <summary>Fighters closer than this are left alone.</summary>
    private static readonly Fix64 Free = new(2), Half = new(0.5f);

    private static readonly Fix64 MaxX = GameConst.MAX_PLAYER_DISTANCE.X, MaxY = GameConst.MAX_PLAYER_DISTANCE.Y;

    public static void LimitX(List<FighterMain> fighters)
    {
        if (fighters.Count < 2) return;
        FighterMain left = fighters[0], right = fighters[0];
        foreach (FighterMain fighter in fighters)
        {
            if (fighter.GetPos().X < left.GetPos().X) left = fighter;
            if (fighter.GetPos().X > right.GetPos().X) right = fighter;
        }
        Fix64 from = left.GetPos().X, apart = right.GetPos().X - from;
        if (Fix64.Abs(apart) < Free) return;
        Fix64 centre = from + apart * Half;
        if (from <= centre - MaxX && left.tr.Force.X < Fix64.Zero) Hold(left, new(centre - MaxX, left.GetPos().Y), clearX: true);
        if (right.GetPos().X >= centre + MaxX && right.tr.Force.X > Fix64.Zero) Hold(right, new(centre + MaxX, right.GetPos().Y), clearX: true);
    }

    /// <summary>Only the upper one is held, and only while it rises.</summary>
    public static void LimitY(List<FighterMain> fighters)
    {
        if (fighters.Count < 2) return;
        FighterMain low = fighters[0], high = fighters[0];
        foreach (FighterMain fighter in fighters)
        {
            if (fighter.GetPos().Y < low.GetPos().Y) low = fighter;
            if (fighter.GetPos().Y > high.GetPos().Y) high = fighter;
        }
        if (Fix64.Abs(high.GetPos().Y - low.GetPos().Y) < Free) return;
        Fix64 limit = low.GetPos().Y + MaxY;
        if (high.GetPos().Y >= limit && high.tr.Force.Y > Fix64.Zero) Hold(high, new(high.GetPos().X, limit), clearX: false);
    }

    private static void Hold(FighterMain fighter, Fix64Vector2 place, bool clearX)
    {
        fighter.SetPos(place);
        if (clearX) fighter.tr.ClearForceX();
        else fighter.tr.ClearForceY();
    }
}
