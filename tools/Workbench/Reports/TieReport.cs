/*
 * Compares the two sides of a mirror match, where any lasting difference comes from the side and
 * not from the fighter. Without a named player, Meet lets both press the same keys at each
 * distance, and the table counts who lost less life. With one, PlayWholeFights runs seeded fights
 * through Duel.Play and prints the left side's share.
 */
using Yearlight.Fixtures;
using Yearlight.Workbench.Trials;

namespace Yearlight.Workbench.Reports;

/// <summary>
/// Whether a side is better: all fighters against themselves press the same attack in the same frame, at eight distances.
/// With the name of a player, such as MEDIUM, two of that kind play whole fights instead.
/// </summary>
internal static class TieReport
{
    private const int Frames = 90;
    /// <summary>
    /// Eight steps reach from 1 to 2.4.
    /// </summary>
    private const float Nearest = 1, DistanceStep = 0.2f;
    private const int Distances = 8;

    /// <summary>
    /// The word "forward" is replaced in Meet, as it means another key for each side.
    /// </summary>
    private static readonly string[] Attacks = ["J", "W J", "S J", "U", "W U", "S U", "forward J"];

    public static void Write(Request request)
    {
        if (request.Named.Count > 0)
        {
            PlayWholeFights(request);
            return;
        }
        Console.WriteLine($"{"keys",-10}{"left",7}{"right",7}{"both",7}{"nobody",7}   who is hurt less");
        foreach (string keys in Attacks)
        {
            int left = 0, right = 0, both = 0, nobody = 0;
            foreach (string fighter in request.Fighters)
            {
                for (int i = 0; i < Distances; i++)
                {
                    (double ofLeft, double ofRight) = Meet(fighter, keys, Nearest + i * DistanceStep);
                    // Losing less wins the meeting, so 10 against 12 counts for the left. Equal
                    // losses go to "both" if there was damage, else to "nobody".
                    if (ofLeft < ofRight) left++;
                    else if (ofLeft > ofRight) right++;
                    else if (ofLeft > 0) both++;
                    else nobody++;
                }
            }
            Console.WriteLine($"{keys,-10}{left,7}{right,7}{both,7}{nobody,7}");
        }
    }

    private static void PlayWholeFights(Request request)
    {
        int fights = request.Fights(100);
        double left = 0, all = 0;
        foreach (string fighter in request.Fighters)
        {
            Corner corner = new(request.Named[0], fighter);
            // The sides are not swapped as in Duel.Share, since that would even out the very
            // difference that is measured here.
            for (int seed = 0; seed < fights; seed++) left += Duel.Play(corner, corner, seed).WonByLeft;
            all += fights;
            Console.WriteLine($"{fighter,-8} so far the left side has won {left / all:0.0%} of {all} fights");
        }
    }

    /// <summary>The hit points that each of them loses.</summary>
    private static (double Left, double Right) Meet(string name, string keys, float distance)
    {
        using HeadlessFight fight = ContentFighters.Fight(name, name);
        fight.Place(-distance / 2, distance / 2);
        (double left, double right) = (fight.Left.Life, fight.Right.Life);
        // The fighters face each other, so forward is D for the left one and A for the right one.
        fight.Hold(keys.Replace("forward", "D", StringComparison.Ordinal)).HoldRight(keys.Replace("forward", "A", StringComparison.Ordinal)).Run(2);
        fight.Hold("").HoldRight("").Run(Frames);
        return (left - fight.Left.Life, right - fight.Right.Life);
    }
}
