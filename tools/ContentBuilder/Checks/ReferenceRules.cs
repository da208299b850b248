using System.Text.Json.Nodes;
using Yearlight.ContentBuilder.Effects;
using Yearlight.ContentBuilder.Effects.Films;
using Yearlight.ContentBuilder.Fights;

namespace Yearlight.ContentBuilder.Checks;

/// <summary>Whatever the data names has to be there.</summary>
public sealed class ReferenceRules(FightData data, KnownNames known) : Rules(data)
{
    /// <summary>A helper with less is struck in every frame, or counts as a shot.</summary>
    private const int LeastHp = 20;

    public override IEnumerable<Problem> Problems()
    {
        foreach (var (id, group) in Data.Script.Groups)
            foreach (var (field, value) in Fields(group))
                if (Wrong(field, value) is { } what) yield return InEvents(id, what, "Correct the name");
        if (Data.Definition["asset"] is not JsonObject asset) yield break;
        foreach (var (field, names, what) in new[] { ("hurtVoices", known.Sounds, "sound"), ("dieVoices", known.Sounds, "sound"),
            ("BGM", known.Music, "piece of music") })
            foreach (var name in asset[field] as JsonArray ?? [])
                if (!names.Contains((string)name!)) yield return InDefinition(field, $"there is no {what} '{name}'", "Correct the name");
        foreach (string field in new[] { "zelTor", "zelTorW", "zelTorS" })
            if ((string?)asset[field] is { } form && !known.Fighters.Contains(form))
                yield return InDefinition(field, $"there is no fighter '{form}'", "Correct the name");
        if (Data.Kind == "effect" && (bool?)asset["isHurtAble"] == true && ((int?)asset["hp"] ?? 0) < LeastHp)
            yield return InDefinition("hp", "it would be struck in every frame", $"Give it {LeastHp} or more");
    }

    private string? Wrong(string field, string name) => field switch
    {
        "action" when !Data.Clips.ContainsKey(name) => $"there is no clip '{name}'",
        "audio" when !known.Sounds.Contains(name) => $"there is no sound '{name}'",
        "fighterEffectParam" or "executeTarget" when !known.Fighters.Contains(name) => $"there is no helper '{name}'",
        "presetEvent" when !known.Presets.Contains(name) => $"there is no preset event '{name}' in data/presets.json",
        "prefab" when !IsShot(name) => $"'{name}' is no shot; write bullet/<fighter>/<film>, with one of the films {string.Join(", ", OwnEffects.Kinds)} or of those in `effects`",
        "playFrame" when !name.All(char.IsDigit) && !Data.Script.Labels.Any(l => l.Name == name) => $"no frame has the label '{name}'",
        _ => null,
    };

    private bool IsShot(string name) =>
        name.Split('/') is ["bullet", var fighter, var film] && known.Fighters.Contains(fighter)
        && (OwnEffects.Kinds.Contains(film) || FilmLibrary.All.Any(f => f.Name == film));

    /// <summary>Every text field, however deep.</summary>
    private static IEnumerable<(string Field, string Value)> Fields(JsonNode? node, string name = "") => node switch
    {
        JsonObject inner => inner.SelectMany(field => Fields(field.Value, field.Key)),
        JsonArray list => list.SelectMany(item => Fields(item, name)),
        JsonValue value when value.TryGetValue(out string? text) => [(name, text)],
        _ => [],
    };
}
