using Yearlight;

// dotnet run -c Release --project benchmarks -- <name>
Dictionary<string, Action> benchmarks = new()
{
    ["loop"] = LoopBenchmarks.Run,
    ["core"] = CoreBenchmarks.Run,
    ["fight"] = FightBenchmarks.Run,
    ["drawing"] = DrawingBenchmarks.Run,
    ["view"] = ViewBenchmarks.Run,
    ["opponents"] = OpponentBenchmarks.Run,
    ["challenges"] = ChallengeBenchmarks.Run,
};

if (args.Length == 1 && benchmarks.TryGetValue(args[0], out Action? run))
    run();
else
    Console.WriteLine($"Name one of: {string.Join(", ", benchmarks.Keys)}");
