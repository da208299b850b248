using Yearlight.Fixtures;
using Yearlight.Workbench.People;

namespace Yearlight.Workbench.Reports;

/// <summary>
/// How often five taps at a steady pace bring out all five blows, with fingers that miss their moment by 35 ms. The pace of
/// most hands is 250 to 350 ms.
/// </summary>
internal static class ChainReport
{
    private const int Blows = 5;
    private const double Inexact = 0.035, LogicFrame = 0.033;

    private static readonly int[] Paces = [200, 250, 300, 350, 400, 450, 500];

    public static void Write(Request request)
    {
        int tries = request.Fights(40);
        Console.WriteLine($"Whole chains in percent, by milliseconds from tap to tap, {tries} tries");
        Console.WriteLine(string.Concat(Paces.Select(static pace => $"{pace,8}").Prepend($"{"",8}")));
        foreach (string fighter in request.Fighters)
        {
            Random chance = new(5);
            IEnumerable<double> shares = Paces.Select(pace => 100.0 * Enumerable.Range(0, tries).Count(_ => Tap(fighter, pace / 1000.0, chance)) / tries);
            Console.WriteLine(string.Concat(shares.Select(static share => $"{share,8:0}").Prepend($"{fighter,8}")));
        }
    }

    /// <summary>Whether the fifth blow comes out of five taps.</summary>
    private static bool Tap(string fighter, double pace, Random chance)
    {
        using HeadlessFight fight = ContentFighters.Fight(fighter, "raskel");
        fight.Place(0, 1.6f).Run(10);
        Fingers fingers = new();
        double start = 0.05 + LogicFrame * chance.NextDouble();
        for (int tap = 0; tap < Blows; tap++)
            fingers.Press(start + tap * pace + (tap == 0 ? 0 : Inexact * Normal(chance)), 0.06 + 0.04 * chance.NextDouble(), Keys.J);
        for (double time = 0; time < start + (Blows + 1) * pace; time += LogicFrame)
        {
            fight.Hold(fingers.Held(time, time + LogicFrame) == Keys.J ? "J" : "").Run();
            if (fight.Left.MC?.getCurrentStateName() == "K5A") return true;
        }
        return false;
    }

    /// <summary>Mostly near 0, two times in three within 1.</summary>
    private static double Normal(Random chance) => Math.Sqrt(-2 * Math.Log(1 - chance.NextDouble())) * Math.Cos(2 * Math.PI * chance.NextDouble());
}
