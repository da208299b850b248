/*
 * Runs the command named by the first word and hands it the remaining words. The table keeps each
 * help text beside its action, so a new entry is also listed. OnlineProof starts this program
 * again as "online-player" and reads its standard output line by line, so that name must match
 * there, and nothing may be printed before the command runs.
 */
using Yearlight.Benchmarks;
using Yearlight.Benchmarks.Online;
using Yearlight.Benchmarks.Proof;

// dotnet run -c Release --project benchmarks -- <name> [options]
Dictionary<string, (string What, Action<string[]> Run)> commands = new()
{
    ["fight"] = ("fights out of a seed as one number, the same on every machine: --seed 7 --frames 20000 --ai", words => FightProof.Run(FightOptions.Parse(words))),
    ["soak"] = ("[matches] [seed]: what goes wrong in many matches between computers", RunSoak),
    ["online"] = ("two processes for each pair of players on a bad line: --pairs 4 --rounds 25 --loss 0.25", words => OnlineProof.Run(OnlineOptions.Parse(words), Console.WriteLine)),
    ["online-player"] = ("one of these players; \"online\" starts them", words => OnlinePlayer.Run(OnlineOptions.Parse(words))),
    ["loop"] = ("a turn of the game's loop", _ => LoopBenchmarks.Run()),
    ["core"] = ("numbers and physics", _ => CoreBenchmarks.Run()),
    ["frame"] = ("a logic frame of a busy fight", _ => FrameBenchmarks.Run()),
    ["view"] = ("a display frame of a busy fight", _ => ViewBenchmarks.Run()),
    ["drawing"] = ("sorting and painting many sprites", _ => DrawingBenchmarks.Run()),
    ["camera"] = ("whether the camera loses a fighter", _ => CameraBenchmarks.Run()),
};

// Names match by exact case; a missing or unknown one only prints the list.
if (args.Length > 0 && commands.TryGetValue(args[0], out (string What, Action<string[]> Run) command)) command.Run(args[1..]);
else foreach ((string name, (string what, _)) in commands) Console.WriteLine($"{name,-15}{what}");

// Both words go by position, so a seed needs a count before it: "soak 50 3" asks for 50 matches
// from seed 3.
static void RunSoak(string[] words)
{
    List<string> faults = Soak.Run(words.Length > 0 ? int.Parse(words[0]) : 200, seed: words.Length > 1 ? int.Parse(words[1]) : 1, Console.WriteLine);
    foreach (string fault in faults) Console.WriteLine(fault);
    Console.WriteLine($"{faults.Count} faults");
}
