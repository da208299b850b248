/*
 * Plays the requested fighters against everybody and prints one row of win shares for each, closed
 * by the row's mean. Each cell comes from a series of fights in Duel.Share. The dictionary
 * outlives the rows, so a later row can take its value from an earlier one.
 */
using Yearlight.Fixtures;
using Yearlight.Workbench.Trials;

namespace Yearlight.Workbench.Reports;

/// <summary>Which share each fighter wins against each other one, when both are led by the same player.</summary>
internal static class FighterReport
{
    public static void Write(Request request)
    {
        int fights = request.Fights(40);
        string player = request.Player("MEDIUM");
        Console.WriteLine($"Share won by the fighter of a row, {player} against {player}, {fights} fights a pair");
        Console.WriteLine(string.Concat(ContentFighters.Everybody.Prepend("").Append("mean").Select(static name => $"{name,8}")));
        Dictionary<(string, string), double> shares = [];
        foreach (string row in request.Fighters)
        {
            Console.Write($"{row,8}");
            foreach (string other in ContentFighters.Everybody)
            {
                // A pair met in an earlier row is not fought again: a draw gives half to each
                // side, so 62 there makes 38 here.
                if (other != row) shares[(row, other)] = shares.TryGetValue((other, row), out double lost) ? 100 - lost : Share(row, other);
                Console.Write(other == row ? $"{"-",8}" : $"{shares[(row, other)],8:0}");
            }
            Console.WriteLine($"{ContentFighters.Everybody.Where(other => other != row).Average(other => shares[(row, other)]),8:0}");
        }

        double Share(string one, string other) => Duel.Share(fights, _ => (new Corner(player, one), new Corner(player, other)));
    }
}
