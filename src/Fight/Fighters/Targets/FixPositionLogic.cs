using Yearlight.Engine;

namespace Yearlight.Fighters.Targets;

/// <summary>Keeps two players where one camera can show them.</summary>
public static class FixPositionLogic
{
    public static void fixPlayerPosition(FighterMain? player, List<FighterMain>? gamePlayers, bool fixX, bool fixY)
    {
        if (player == null || gamePlayers is not [var one, var two] || (player != one && player != two)) return;
        Fix64Vector2 other = (player == one ? two : one).GetPos(), most = GameConst.MAX_PLAYER_DISTANCE * Fix64.Two, at = player.GetPos();
        if (fixX)
        {
            Fix64 x = Fix64.MinMax(at.X, other.X - most.X, other.X + most.X);
            if (x != at.X) player.SetPosX(x);
        }
        if (fixY && at.Y > other.Y + most.Y) player.SetPosY(other.Y + most.Y);
    }
}
