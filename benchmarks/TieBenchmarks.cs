using Yearlight.Fighters;
using Yearlight.Fixtures;
using static Yearlight.Input.Computer.fighterAIConst;

namespace Yearlight.Benchmarks;

/// <summary>
/// Whether a side is better: all fighters against themselves press the same attack in the same frame, at eight distances.
/// Run it after changing how attacks meet, or a fighter's boxes: "ties", or "ties raskel borum". "ties computers 100" lets
/// equal computers play 100 fights with each fighter instead.
/// </summary>
internal static class TieBenchmarks
{
    private const int Frames = 90;
    private const float Nearest = 1, DistanceStep = 0.2f;
    private const int Distances = 8;

    private static readonly string[] Attacks = ["J", "W J", "S J", "U", "W U", "S U", "forward J"];

    public static void Run(string[] fighters)
    {
        if (fighters is ["computers", var fights, .. var chosen])
        {
            LetComputersPlay(int.Parse(fights), chosen.Length > 0 ? chosen : ContentFighters.Everybody);
            return;
        }
        if (fighters.Length == 0) fighters = ContentFighters.Everybody;
        Console.WriteLine($"{"keys",-10}{"left",7}{"right",7}{"both",7}{"nobody",7}   who is hurt less");
        foreach (string keys in Attacks)
        {
            int left = 0, right = 0, both = 0, nobody = 0;
            foreach (string fighter in fighters)
            {
                for (int i = 0; i < Distances; i++)
                {
                    (float ofLeft, float ofRight) = Meet(fighter, keys, Nearest + i * DistanceStep);
                    if (ofLeft < ofRight) left++;
                    else if (ofLeft > ofRight) right++;
                    else if (ofLeft > 0) both++;
                    else nobody++;
                }
            }
            Console.WriteLine($"{keys,-10}{left,7}{right,7}{both,7}{nobody,7}");
        }
    }

    private static void LetComputersPlay(int fights, string[] fighters)
    {
        int left = 0, right = 0;
        foreach (string fighter in fighters)
        {
            for (int seed = 0; seed < fights; seed++)
            {
                using HeadlessFight fight = ContentFighters.Fight(fighter, fighter);
                (double dealt, double taken) = OpponentBenchmarks.Play(fight, AILevel.MEDIUM, AILevel.MEDIUM, frameRate: 60, seed, skill: null);
                if (dealt > taken) left++;
                else if (dealt < taken) right++;
            }
            Console.WriteLine($"{fighter,-8} so far the left side has won {left}, the right side {right}: {(double)left / (left + right):0.0%}");
        }
    }

    /// <summary>The hit points that each of them loses.</summary>
    private static (float Left, float Right) Meet(string name, string keys, float distance)
    {
        using HeadlessFight fight = ContentFighters.Fight(name, name);
        fight.Place(-distance / 2, distance / 2);
        (float left, float right) = Life(fight);
        fight.Hold(keys.Replace("forward", "D", StringComparison.Ordinal)).HoldRight(keys.Replace("forward", "A", StringComparison.Ordinal)).Run(2);
        fight.Hold("").HoldRight("").Run(Frames);
        (float leftNow, float rightNow) = Life(fight);
        return (left - leftNow, right - rightNow);
    }

    private static (float Left, float Right) Life(HeadlessFight fight) => ((float)fight.Left.runData.hp, (float)fight.Right.runData.hp);
}
