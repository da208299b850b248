using Yearlight.Fixtures;
using Yearlight.Workbench.People;
using Yearlight.Workbench.Trials;

namespace Yearlight.Workbench.Reports;

/// <summary>
/// Which share each plan wins with each fighter against good play, or against the player who is named. Whoever does one thing
/// alone should lose: 45 at most.
/// </summary>
internal static class PlanReport
{
    public static void Write(Request request)
    {
        int fights = request.Fights(16);
        string other = request.Player(Players.Good);
        IEnumerable<string> plans = request.Named.Count > 1 ? request.Named.Skip(1) : Players.Plans;
        Console.WriteLine($"Share won by each plan against {other}, {fights} fights with each fighter against all in turn");
        Console.WriteLine(string.Concat(request.Fighters.Prepend("").Append("mean").Select(static name => $"{name,8}")));
        foreach (string plan in plans)
        {
            Console.Write($"{plan,8}");
            double sum = 0;
            foreach (string fighter in request.Fighters)
            {
                double share = Duel.Share(fights, i => (new Corner(plan, fighter), new Corner(other, ContentFighters.Everybody[i / 2 % 8])));
                Console.Write($"{share,8:0}");
                sum += share;
            }
            Console.WriteLine($"{sum / request.Fighters.Count,8:0}");
        }
    }
}
