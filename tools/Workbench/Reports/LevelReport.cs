using Yearlight.Workbench.People;
using Yearlight.Workbench.Trials;

namespace Yearlight.Workbench.Reports;

/// <summary>
/// Which share each level of the computer wins against people of three skills, and against the level below. Named levels are
/// measured alone.
/// </summary>
internal static class LevelReport
{
    public static void Write(Request request)
    {
        int fights = request.Fights(48);
        IReadOnlyList<string> fighters = request.Fighters;
        Console.WriteLine($"Share won by each level, {fights} fights, all fighters in turn");
        Console.WriteLine(string.Concat(Players.Skills.Prepend("").Append("below").Select(static name => $"{name,10}")));
        for (int i = 0; i < Players.Levels.Length; i++)
        {
            string level = Players.Levels[i];
            if (request.Named.Count > 0 && !request.Named.Contains(level)) continue;
            Console.Write($"{level,10}");
            foreach (string skill in Players.Skills) Console.Write($"{Share(level, skill),10:0}");
            Console.WriteLine(i == 0 ? $"{"-",10}" : $"{Share(level, Players.Levels[i - 1]),10:0}");
        }

        double Share(string level, string other) => Duel.Share(fights, i =>
            (new Corner(level, fighters[i / 2 % fighters.Count]), new Corner(other, fighters[i / 2 / fighters.Count % fighters.Count])));
    }
}
