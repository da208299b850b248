/*
 * Plays a series of fights and gathers figures through the callback that Duel.Play runs after each
 * frame. The callback adds up the time with somebody down and books every loss of life under the
 * clip that the striker shows just then. The totals become means and percentages at the end.
 */
using Yearlight.Fighters;
using Yearlight.Workbench.People;
using Yearlight.Workbench.Trials;

namespace Yearlight.Workbench.Reports;

/// <summary>How a round passes between two players: how long it takes, for how much of it somebody flies or lies, and which moves decide it.</summary>
internal static class PaceReport
{
    public static void Write(Request request)
    {
        int fights = request.Fights(48);
        (string one, string other) = (request.Player(Players.Good), request.Player(request.Player(Players.Good), place: 1));
        IReadOnlyList<string> fighters = request.Fighters;
        double[] lengths = new double[fights];
        double down = 0;
        SortedDictionary<string, double> taken = [];
        // The right fighter moves on by one place after each full turn of the left: of 8 fighters,
        // fight 0 pairs 0 with 0, fight 1 pairs 1 with 3, and fight 8 pairs 0 with 1.
        for (int i = 0; i < fights; i++)
        {
            // From 0 the first frame can book no loss; it only notes the life that both start
            // with.
            double[] life = [0, 0];
            Corner left = new(one, fighters[i % fighters.Count]), right = new(other, fighters[(3 * i + i / fighters.Count) % fighters.Count]);
            lengths[i] = Duel.Play(left, right, i, (fight, frame) =>
            {
                if (fight.Mode.Fighters.Exists(static fighter => fighter.IsDown)) down += frame;
                for (int side = 0; side < 2; side++) Count(fight.Mode.Fighters[side], fight.Mode.Fighters[1 - side], ref life[side]);
            }).Seconds;
        }
        double seconds = lengths.Sum(), all = taken.Values.Sum();
        // Sorting lets the places cut off the extremes: of 48 lengths, those at 4 and 43 are
        // printed.
        Array.Sort(lengths);
        Console.WriteLine($"{one} against {other}, {fights} rounds: {seconds / fights:0} s each (most of them {lengths[fights / 10]:0} to {lengths[fights * 9 / 10]:0}), "
            + $"somebody flies or lies for {100 * down / seconds:0} % of it");
        Console.WriteLine("Damage in percent: " + string.Join(", ", taken.OrderByDescending(static move => move.Value).Select(move => $"{move.Key} {100 * move.Value / all:0}")));

        void Count(FighterMain struck, FighterMain striker, ref double life)
        {
            if (struck.Life < life) taken[NameOf(striker.Clip)] = taken.GetValueOrDefault(NameOf(striker.Clip)) + life - struck.Life;
            life = struck.Life;
        }
    }

    /// <summary>A shot that arrives late counts for what its owner does by then.</summary>
    private static string NameOf(string clip) => clip is ['K', >= '1' and <= '5', 'A'] ? "chain" : clip is ['K' or 'Z' or 'B' or 'T', ..] ? clip : "late";
}
