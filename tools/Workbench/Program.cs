using Yearlight.Platform;
using Yearlight.Workbench;
using Yearlight.Workbench.Reports;

// dotnet run -c Release --project tools/Workbench -- <name> [fights] [names of fighters and players]
Dictionary<string, (string What, Action<string[]> Run)> reports = new()
{
    ["fighters"] = ("who wins against whom among equals", words => FighterReport.Write(new Request(words))),
    ["plans"] = ("whether somebody who does one thing alone beats good play", words => PlanReport.Write(new Request(words))),
    ["moves"] = ("what each move takes from where, and whom it lets go", words => MoveReport.Write(new Request(words))),
    ["chains"] = ("at which pace of the fingers five taps become a whole chain", words => ChainReport.Write(new Request(words))),
    ["levels"] = ("how strong each level of the computer is against people", words => LevelReport.Write(new Request(words))),
    ["pace"] = ("how long a round takes, and how much of it somebody only watches", words => PaceReport.Write(new Request(words))),
    ["arcade"] = ("whether an arcade run is a slope and no wall", words => ArcadeReport.Write(new Request(words))),
    ["ties"] = ("whether a side is better when both do the same", words => TieReport.Write(new Request(words))),
    ["challenges"] = ("how hard each challenge is", ChallengeReport.Write),
};

Log.Least = LogLevel.Error;
if (args is [] || !reports.TryGetValue(args[0], out (string What, Action<string[]> Run) report))
{
    foreach ((string name, (string what, _)) in reports) Console.WriteLine($"{name,-12}{what}");
    return args is [] ? 0 : 2;
}

try
{
    report.Run(args[1..]);
    return 0;
}
catch (ArgumentException fault)
{
    Console.Error.WriteLine(fault.Message);
    return 2;
}
