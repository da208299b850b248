using Yearlight.Online.Protocol.Messages;

namespace Yearlight.Online.Lockstep;

/// <summary>Whether the players' machines still see the same fight, as far as their reports tell.</summary>
public static class GameStatusUtils
{
    private const float Distance = 0.2f + 0.0001f;      // 1.2 is no more than 0.2 from 1, whatever rounding makes of it
    private const int Life = 5, Gauge = 10;

    /// <summary>Some report differs from the first one.</summary>
    public static bool IsGameStatusDiff(IReadOnlyCollection<GameStatusMsg> msgCollection) =>
        msgCollection.Any(report => compairMsg(msgCollection.First(), report));

    public static bool compairMsg(GameStatusMsg? msgA, GameStatusMsg? msgB) =>
        msgA != null && msgB != null && (msgA.roundTime != msgB.roundTime
            || compairPlayerStatus(msgA.p1Status, msgB.p1Status) || compairPlayerStatus(msgA.p2Status, msgB.p2Status));

    /// <summary>True: further apart than the time between two reports explains. An unknown fighter never differs.</summary>
    public static bool compairPlayerStatus(PlayerGameStatus? pA, PlayerGameStatus? pB) =>
        pA != null && pB != null && (MathF.Abs(pA.x - pB.x) > Distance || MathF.Abs(pA.y - pB.y) > Distance
            || Math.Abs(pA.hp - pB.hp) > Life || Math.Abs(pA.qi - pB.qi) > Gauge || Math.Abs(pA.energy - pB.energy) > Gauge);
}
