using System.Diagnostics;

namespace Yearlight.Benchmarks.Proof;

/// <summary>Lets two computer opponents fight many matches, with any fighters, assists, stages and levels, and says what went wrong.</summary>
public static class Soak
{
    /// <summary>Logic frames of a match with many draws. One that takes longer never ends.</summary>
    private const int LongestMatch = 25_000;

    /// <summary>Between two looks at the memory every kind of fight comes up.</summary>
    private const int MatchesPerLook = 20;

    private const double AllowedGrowth = 1.3;

    /// <param name="tell">Hears how it goes.</param>
    /// <returns>The faults: errors, endless matches, growing memory.</returns>
    public static List<string> Run(int matches, int seed, Action<string> tell)
    {
        List<string> faults = [];
        List<double> memory = [];
        FrameCounter frames = new();
        Stopwatch time = Stopwatch.StartNew();
        using ProofGame game = new(new FightOptions { Seed = seed, Ai = true }, frames);
        while (game.Match < matches || !game.IsOver)
        {
            if (game.IsOver && game.Match % MatchesPerLook == 0 && game.Match > 0) memory.Add(Megabytes());
            if (!PlayMatch(game))
            {
                faults.Add($"match {game.Match}, {game.Plan}, never ends");
                break;
            }
            tell($"{game.Match} {game.Plan}: {frames.Count} frames, {time.Elapsed.TotalSeconds:F0} s");
        }
        faults.AddRange(game.Errors);
        tell($"memory between the matches, MB: {string.Join(' ', memory.ConvertAll(size => size.ToString("F1")))}");
        if (memory.Count > 2 && memory[^1] > memory[1] * AllowedGrowth) faults.Add($"memory grows: {memory[1]:F1} MB, later {memory[^1]:F1} MB");
        return faults;
    }

    private static bool PlayMatch(ProofGame game)
    {
        for (int frame = 0; frame < LongestMatch; frame++)
        {
            game.Step();
            game.Pause();
            if (game.IsOver) return true;
        }
        return false;
    }

    private static double Megabytes() => GC.GetTotalMemory(forceFullCollection: true) / 1e6;
}
