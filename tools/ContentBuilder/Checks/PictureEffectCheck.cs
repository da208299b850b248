using System.Text.Json.Nodes;
using Yearlight.ContentBuilder.Bundles;
using Yearlight.Data.Effects;

namespace Yearlight.ContentBuilder.Checks;

/// <summary>Every effect over the whole picture needs a moment in the fight: what nothing asks for, no player ever sees.</summary>
public static class PictureEffectCheck
{
    public static IEnumerable<Problem> Problems()
    {
        List<JsonObject> moves = [.. Directory.GetDirectories(ContentFolder.Fighters).Select(folder => JsonText.Read("fighters", Path.GetFileName(folder), "events.json"))];
        HashSet<string> named = [.. moves.Append(JsonText.Read("data", "effectDefine.json")).Append(JsonText.Read("data", "ChallengeConfigDatabase.json")).SelectMany(Texts)];
        List<JsonNode?> effects = [.. JsonText.Read("data", "effects.json").Where(effect => named.Contains(effect.Key)).Select(effect => effect.Value)];
        HashSet<string> shown = [.. effects.SelectMany(Texts)];
        IEnumerable<JsonNode?> composed = JsonText.Read("data", "composedEffects.json").Where(effect => shown.Contains(effect.Key)).Select(effect => effect.Value);
        HashSet<VolumeEffectType> used = [.. effects.Concat(moves).Concat(composed).SelectMany(Types)];
        foreach (VolumeEffectType type in Enum.GetValues<VolumeEffectType>())
            if (type > VolumeEffectType.UNSET && !used.Contains(type))
                yield return new Problem("data/effects.json", "volumeEffect", $"nothing that a fight plays shows the picture effect {type}", "Give it to an effect or a move");
    }

    /// <summary>The picture effects that a piece of data asks for; slow motion blurs the stage by itself.</summary>
    private static IEnumerable<VolumeEffectType> Types(JsonNode? node) => node switch
    {
        JsonObject fields => fields.SelectMany(field => field.Key switch
        {
            "volumeEffect" => [TypeOf(field.Value?["type"])],
            "Picture" => [TypeOf(field.Value)],
            "slowDown" => [VolumeEffectType.Blur],
            _ => Types(field.Value),
        }),
        JsonArray list => list.SelectMany(Types),
        _ => [],
    };

    private static VolumeEffectType TypeOf(JsonNode? name) => Enum.TryParse((string?)name, out VolumeEffectType type) ? type : default;

    private static IEnumerable<string> Texts(JsonNode? node) => node switch
    {
        JsonObject fields => fields.SelectMany(field => Texts(field.Value)),
        JsonArray list => list.SelectMany(Texts),
        JsonValue value when value.TryGetValue(out string? text) => [text],
        _ => [],
    };
}
