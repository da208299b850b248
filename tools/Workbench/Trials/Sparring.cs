/*
 * Measures a single move in a fresh fight: its damage, when it first hits and who is free sooner.
 * Strike places the two, plays up to the move's first clip with PlayUntil, then steps frame by
 * frame and notes when each is free again. All times count from the frame in which that clip
 * appeared.
 */
using Yearlight.Core.Numerics;
using Yearlight.Fighters;
using Yearlight.Fixtures;
using Yearlight.Workbench.People;

namespace Yearlight.Workbench.Trials;

/// <summary>One move against somebody who only stands there, or holds the guard.</summary>
internal static class Sparring
{
    private const int Longest = 260;
    private const double FrameMilliseconds = 33;

    /// <param name="afterThreeBlows">The move ends a chain instead of standing alone.</param>
    public static SparringResult Strike(string fighter, string enemy, Move move, float distance, bool afterThreeBlows = false, bool guarded = false)
    {
        using HeadlessFight fight = ContentFighters.Fight(fighter, enemy);
        // Nothing changes the right side's keys after this, so a guard stays up throughout.
        fight.Place(0, distance).HoldRight(guarded ? "S" : "").Run(15);
        FighterMain striker = fight.Left, struck = fight.Right;
        striker.runData.qi = (Fix64)300;
        if (afterThreeBlows) PlayUntil(fight, Move.Chain.Keys, "K3A");
        // The chain is timed from its first blow, other moves from their own clip. A move that
        // does not come about yields zeros.
        if (!PlayUntil(fight, move.Keys, move == Move.Chain ? "K1A" : move.Clip)) return default;
        double life = struck.Life;
        // -1 stands for "not yet".
        int hit = -1, strikerFree = -1, struckFree = -1;
        for (int frame = 1; frame < Longest && (strikerFree < 0 || struckFree < 0); frame++)
        {
            Hold(fight, move == Move.Chain && striker.Clip != move.Clip && strikerFree < 0 ? move.Keys : Keys.None);
            fight.Run();
            bool isHeld = struck.Suffers || struck.state.isDefenseHiting;
            if (isHeld && hit < 0) hit = frame;
            // Another blow takes back the earlier recovery, so a struck fighter free at 9 and held
            // again at 12 counts from the later release.
            if (isHeld) struckFree = -1;
            else if (hit >= 0 && struckFree < 0) struckFree = frame;
            if (strikerFree < 0 && striker.IsFree && !striker.state.isInAir) strikerFree = frame;
            if (hit < 0 && strikerFree >= 0) break;
        }
        // A striker free at 20 and an enemy free at 24 give 4 frames, or 132 ms ahead; negative
        // means the enemy was first.
        return new SparringResult(life - struck.Life, hit * FrameMilliseconds, (struckFree - strikerFree) * FrameMilliseconds);
    }

    /// <summary>Answers whether it came to that; a throw from afar becomes a blow.</summary>
    private static bool PlayUntil(HeadlessFight fight, Keys keys, string clip)
    {
        Hold(fight, keys);
        for (int frame = 0; frame < 40 && fight.Left.Clip != clip; frame++) fight.Run();
        return fight.Left.Clip == clip;
    }

    /// <summary>
    /// Combined keys print with commas between them; without these, the names stand apart by
    /// spaces, as in "S J".
    /// </summary>
    private static void Hold(HeadlessFight fight, Keys keys) => fight.Hold(keys == Keys.None ? "" : keys.ToString().Replace(",", "", StringComparison.Ordinal));
}
