using System.Text.Json.Nodes;
using Yearlight.ContentBuilder.Bundles;
using Yearlight.ContentBuilder.Stages;

namespace Yearlight.ContentBuilder.Checks;

/// <summary>The challenges: whoever, wherever and whatever they name has to be there, and somebody has to come.</summary>
public sealed class ChallengeCheck(KnownNames known)
{
    private const string File = "data/ChallengeConfigDatabase.json";

    private readonly HashSet<string?> _music = [.. JsonText.Read("data", "music.json")["bgms"]!.AsArray().Select(bgm => (string?)bgm!["id"])];

    public IEnumerable<Problem> Problems()
    {
        HashSet<string?> ids = [];
        foreach (JsonNode? stage in JsonText.Read("data", "ChallengeConfigDatabase.json")["stageConfigs"]!.AsArray())
        {
            string id = (string?)stage!["stageId"] ?? "";
            IEnumerable<string> faults = ids.Add(id) ? Stage(stage) : [.. Stage(stage), "its stageId is taken"];
            foreach (string fault in faults) yield return new Problem(File, id, fault, "Correct it");
        }
    }

    private IEnumerable<string> Stage(JsonNode stage)
    {
        if (!StageLibrary.Ids.Contains((string?)stage["mapId"] ?? "")) yield return $"there is no stage '{stage["mapId"]}' to fight on";
        if (!IsFighter(stage["fixedFighterId"])) yield return $"there is no fighter '{stage["fixedFighterId"]}' for the player";
        bool isTimed = (string?)stage["stageType"] is "TimeLimitKill" or "TimeLimitSurvive";
        if (isTimed && !((int?)stage["timeLimit"] > 0)) yield return "it is played against the clock and needs a timeLimit";
        JsonArray waves = stage["waves"] as JsonArray ?? [];
        if (waves.Count == 0 || Items(waves[^1]!, "enemies").Length == 0) yield return "nobody comes with the last wave, so it cannot be won";
        int sent = waves.SkipLast(1).SelectMany(wave => Items(wave!, "enemies")).Sum(static enemy => (int?)enemy["spawnAmount"] ?? 1);
        if ((int?)stage["targetKillCount"] > sent) yield return $"{sent} enemies come before the last wave, so it may be over before {stage["targetKillCount"]} are beaten";
        foreach (string fault in waves.SelectMany(wave => Wave(wave!))) yield return fault;
    }

    private IEnumerable<string> Wave(JsonNode wave)
    {
        if ((string?)wave["bgmId"] is { } music && !_music.Contains(music)) yield return $"there is no music '{music}' in music.json";
        JsonNode[] repeats = Items(wave, "repeats");
        foreach (JsonNode repeat in repeats)
            if ((string?)repeat["repeatType"] == "BY_ENEMY" && !IsFighter(repeat["byEnemyId"])) yield return $"there is no fighter '{repeat["byEnemyId"]}' to wait for";
        foreach (JsonNode enemy in Items(wave, "enemies").Concat(repeats.SelectMany(repeat => Items(repeat, "enemies"))))
        {
            if (!IsFighter(enemy["fighterId"])) yield return $"there is no fighter '{enemy["fighterId"]}' to send";
            foreach (string effect in new[] { "birthEffect", "deadOutEffect" })
                if ((string?)enemy[effect] is { } id && !known.Effects.Contains(id)) yield return $"there is no effect '{id}'";
        }
    }

    private static JsonNode[] Items(JsonNode of, string list) => [.. (of[list] as JsonArray ?? []).OfType<JsonNode>()];

    private bool IsFighter(JsonNode? id) => known.Fighters.Contains((string?)id ?? "");
}
