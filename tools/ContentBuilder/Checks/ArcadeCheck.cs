using System.Text.Json.Nodes;
using Yearlight.ContentBuilder.Bundles;
using Yearlight.ContentBuilder.Stages;
using Yearlight.Engine;

namespace Yearlight.ContentBuilder.Checks;

/// <summary>The arcade runs: names that exist, whole teams, and runs of one length, as a player may change sides between two missions.</summary>
public sealed class ArcadeCheck(KnownNames known)
{
    private const int Team = 3;
    private const string Mend = "Correct it";

    private static readonly string[] Runs = ["arcade-sellum.json", "arcade-corvan.json"];

    public IEnumerable<Problem> Problems()
    {
        JsonObject[] runs = [.. Runs.Select(file => JsonText.Read("data", file))];
        for (int i = 0; i < runs.Length; i++)
        {
            string file = "data/" + Runs[i];
            foreach (string misfit in Shape.Misfits(runs[i], typeof(AcradeGameModel))) yield return new Problem(file, "run", misfit, Mend);
            JsonArray missions = Missions(runs[i]);
            if (missions.Count != Missions(runs[0]).Count) yield return new Problem(file, "missions", $"there are not as many as in {Runs[0]}", "Make both runs equally long");
            for (int number = 0; number < missions.Count; number++)
                foreach (string fault in Faults(missions[number]!.AsObject())) yield return new Problem(file, $"mission {number + 1}", fault, Mend);
        }
    }

    private IEnumerable<string> Faults(JsonObject mission)
    {
        if (Names(mission, "fighters").Count() < Team) yield return $"a team needs {Team} fighters";
        if (!Names(mission, "maps").Any() || !Names(mission, "assisters").Any()) yield return "it needs a map and an assist";
        foreach (string name in Names(mission, "fighters").Concat(Names(mission, "assisters")).Where(name => !known.Fighters.Contains(name))) yield return $"there is no fighter '{name}'";
        foreach (string name in Names(mission, "maps").Except(StageLibrary.Ids)) yield return $"there is no stage '{name}'";
    }

    private static JsonArray Missions(JsonObject run) => run["missions"] as JsonArray ?? [];

    private static IEnumerable<string> Names(JsonObject mission, string list) => (mission[list] as JsonArray ?? []).Select(name => (string)name!);
}
