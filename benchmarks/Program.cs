using Yearlight.Benchmarks;
using Yearlight.Benchmarks.Online;
using Yearlight.Benchmarks.Proof;

// dotnet run -c Release --project benchmarks -- <name> [options]
Dictionary<string, Action<string[]>> commands = new()
{
    ["loop"] = _ => LoopBenchmarks.Run(),
    ["core"] = _ => CoreBenchmarks.Run(),
    ["fight"] = words => FightProof.Run(FightOptions.Parse(words)),
    ["online"] = words => OnlineProof.Run(OnlineOptions.Parse(words), Console.WriteLine),
    ["online-player"] = words => OnlinePlayer.Run(OnlineOptions.Parse(words)),
    ["soak"] = words =>
    {
        List<string> faults = Soak.Run(words.Length > 0 ? int.Parse(words[0]) : 200, seed: words.Length > 1 ? int.Parse(words[1]) : 1, Console.WriteLine);
        foreach (string fault in faults) Console.WriteLine(fault);
        Console.WriteLine($"{faults.Count} faults");
    },
    ["frame"] = _ => FrameBenchmarks.Run(),
    ["drawing"] = _ => DrawingBenchmarks.Run(),
    ["view"] = _ => ViewBenchmarks.Run(),
    ["camera"] = _ => CameraBenchmarks.Run(),
};

if (args.Length > 0 && commands.TryGetValue(args[0], out Action<string[]>? run)) run(args[1..]);
else Console.WriteLine($"Name one of: {string.Join(", ", commands.Keys)}");
