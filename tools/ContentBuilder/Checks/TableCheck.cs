using System.Text.Json.Nodes;
using Yearlight.Battle.Stage;
using Yearlight.Battle.Templates;
using Yearlight.Battle.View.Cameras;
using Yearlight.Battle.View.Volumes;
using Yearlight.ContentBuilder.Bundles;
using Yearlight.ContentBuilder.Effects;
using Yearlight.ContentBuilder.Stages;
using Yearlight.Data.Challenge;
using Yearlight.Data.Effects;
using Yearlight.Data.Player;
using Yearlight.Data.Stages;
using Yearlight.Engine.Models;

namespace Yearlight.ContentBuilder.Checks;

/// <summary>The tables of the whole game and the maps of stages: spelling, names, and what would hide or hang an effect.</summary>
public sealed class TableCheck(KnownNames known)
{
    private const string Mend = "Correct it";

    private static readonly (string File, Type Record)[] Tables =
    [
        ("effectDefine.json", typeof(EffectDefine)), ("GameConfigModel.json", typeof(GameConfigModel)), ("CameraConfig.json", typeof(CameraConfig)),
        ("VolumeEffectModel.json", typeof(VolumeEffectModel)), ("music.json", typeof(BGMModel)), ("voices.json", typeof(VoiceModel)),
        ("LockFighterSetting.json", typeof(LockFighterSetting)), ("LockMapSetting.json", typeof(LockMapSetting)), ("SignInSetting.json", typeof(SignInSetting)),
        ("ChallengeConfigDatabase.json", typeof(ChallengeConfigDatabase)), ("DailySetting.json", typeof(DailySetting)),
    ];

    /// <summary>These play while the world stands still, and would stand still with it.</summary>
    private static readonly string[] PlayedInFrozenTime =
        ["CBS_BG", "ZT_BG", "KO_BS_BG", "ultimateSkillLite", "ultimateSkillHeavy", "zeltor", "ghostDash", "lastHitCrash"];

    private readonly JsonObject _effects = JsonText.Read("data", "effects.json");
    private readonly JsonObject _composed = JsonText.Read("data", "composedEffects.json");
    private readonly JsonObject _define = JsonText.Read("data", "effectDefine.json");

    public IEnumerable<Problem> Problems() =>
    [
        .. Tables.SelectMany(table => Shape.Misfits(JsonText.Read("data", table.File), table.Record)
            .Select(misfit => new Problem("data/" + table.File, table.Record.Name, misfit, Mend))),
        .. _effects.SelectMany(effect => Effect(effect.Key, effect.Value!.AsObject())
            .Select(fault => new Problem("data/effects.json", effect.Key, fault, Mend))),
        .. _composed.SelectMany(effect => Composed(effect.Value!.AsObject()).Select(fault => new Problem("data/composedEffects.json", effect.Key, fault, Mend))),
        .. EffectsOfTheTable().Select(fault => new Problem("data/effectDefine.json", "effects", fault, Mend)),
        .. StageLibrary.Ids.SelectMany(id => Map(JsonText.Read("stages", id, "map.json"))
            .Select(fault => new Problem($"stages/{id}/map.json", id, fault, Mend))),
    ];

    private IEnumerable<string> Effect(string id, JsonObject effect)
    {
        foreach (string misfit in Shape.Misfits(effect, typeof(EffectParam))) yield return misfit;
        if ((string?)effect["prefab"] is { } prefab && !IsShown(prefab)) yield return $"there is no film, backdrop or flash '{prefab}'";
        if ((string?)effect["sound"] is { } sound && !known.Sounds.Contains(sound)) yield return $"there is no sound '{sound}'";
        if ((float?)effect["slowDownRate"] <= 0) yield return "slowDownRate is a divisor and has to be above 0";
        if (id.StartsWith("background", StringComparison.Ordinal) && (float?)effect["holdTime"] != 0)
            yield return "whoever started a background ends it, so its holdTime has to be 0";
    }

    private static IEnumerable<string> Composed(JsonObject effect)
    {
        foreach (string misfit in Shape.Misfits(effect, typeof(ComposedEffect))) yield return misfit;
        if ((string?)effect["Film"] is { } film && !FilmLibrary.All.Any(f => f.Name == film)) yield return $"there is no film '{film}'";
    }

    private bool IsShown(string prefab) => prefab.Split('/') switch
    {
        ["backdrop", var name] => Backdrops.Names.Contains(name),
        _ when _composed.ContainsKey(prefab) => true,
        [var film] => FilmLibrary.All.Any(f => f.Name == film),
        _ => false,
    };

    private IEnumerable<string> EffectsOfTheTable()
    {
        foreach (var property in typeof(EffectDefine).GetProperties().Where(p => p.PropertyType == typeof(EffectParam)))
            if ((string?)_define[property.Name] is not { } id) yield return $"{property.Name} names no effect";
            else if (_effects[id] == null) yield return $"{property.Name}: there is no effect '{id}'";
            else if (PlayedInFrozenTime.Contains(property.Name) && (bool?)_effects[id]!["ignoreTimeScale"] != true)
                yield return $"{property.Name} plays while the world stands still, so '{id}' needs \"ignoreTimeScale\": true";
        foreach (string list in new[] { "hitEffects", "defenseEffects" })
            foreach (var entry in _define[list] as JsonArray ?? [])
                if (_effects[(string)entry!["param"]!] == null) yield return $"{list}: there is no effect '{entry["param"]}'";
    }

    private IEnumerable<string> Map(JsonObject map)
    {
        foreach (string misfit in Shape.Misfits(map["base"], typeof(MapBaseParam), "base")) yield return misfit;
        if (string.IsNullOrEmpty((string?)map["base"]?["mapName"])) yield return "players see no name: write \"base\": { \"mapName\": … }";
        map.Remove("base");
        foreach (string misfit in Shape.Misfits(map, typeof(MapFile))) yield return misfit;
        if ((string?)map["music"] is { } music && !known.Music.Contains(music)) yield return $"there is no piece of music '{music}'";
        if (map["floorLeft"] is null != map["floorRight"] is null) yield return "floorLeft and floorRight belong together";
        if ((float?)map["floorLeft"] == 0 || (float?)map["floorRight"] == 0) yield return "a floor that ends at 0 counts as one without ends";
    }
}
