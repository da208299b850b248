using System.Text;
using Yearlight.Data.Events;
using Yearlight.Data.Fighters;
using Yearlight.Engine.Assets;
using Yearlight.Fighters.Loading;
using Yearlight.Platform.Clips;
using Yearlight.Platform.Objects;

namespace Yearlight.Fixtures;

/// <summary>A fighter with every clip that the rules ask for, and only the events that a test gives it.</summary>
public static class TestFighter
{
    private static readonly Dictionary<string, int> Frames = new()
    {
        ["idle"] = 40, ["walk"] = 20, ["jump"] = 45, ["defense"] = 13, ["dash"] = 13, ["hurt"] = 27, ["held"] = 17,
        ["hurt_fly"] = 40, ["fall_down"] = 8, ["get_up"] = 12, ["quick_up"] = 10, ["intro"] = 45, ["win"] = 50, ["fail"] = 40,
        ["K1A"] = 13, ["K2A"] = 14, ["K_AIR"] = 16, ["KJ1A"] = 18, ["KJ2A"] = 22, ["ZH1A"] = 24, ["ZH2A"] = 30, ["ZH3A"] = 28,
        ["ZH_AIR"] = 20, ["BS"] = 45, ["BS_UP"] = 45, ["BS_SP"] = 75, ["BS_AIR"] = 40, ["THROW1A"] = 26, ["THROW2A"] = 26, ["ZT"] = 40,
    };

    /// <param name="markers">Clip, frame and event group of each marker.</param>
    /// <param name="events">The event model as data files write it.</param>
    /// <param name="without">Clips that the fighter lacks.</param>
    public static FighterAssetParam Make(
        string name, IReadOnlyList<(string Clip, int Frame, string Group)>? markers = null, string events = "{}", params string[] without)
    {
        var definition = new FighterAssetParam { id = name, heavy = 50, BaseData = new FighterBaseParam { id = name } };
        Clip[] clips = [.. Frames.Where(clip => !without.Contains(clip.Key)).Select(clip => new StillClip(clip.Key, clip.Value)
        {
            Markers = [.. (markers ?? []).Where(marker => marker.Clip == clip.Key).Select(marker => new ClipMarker("doEvent", marker.Group, marker.Frame / 30f))],
        })];
        definition.prefab = new FighterPlan
        {
            Name = name,
            Clips = clips,
            Events = RecordReader.Read<FighterEventSysModel>(new RecordText(name, Encoding.UTF8.GetBytes(events)), strict: true),
            Definition = () => definition,
        }.ToTemplate();
        return definition;
    }

    /// <summary>An assist that stands there until it dies.</summary>
    public static FZAssetParam MakeAssist(string name, int hp)
    {
        Clip[] clips = [new StillClip("idle", 30), new StillClip("hurt", 27)];
        var definition = new FZAssetParam { id = name, hp = hp, hurtAnimate = "hurt" };
        definition.prefab = new FighterPlan { Name = name, Clips = clips, Definition = () => definition }.ToTemplate();
        return definition;
    }

    /// <summary>An effect fighter with one clip that loops.</summary>
    public static FighterEffectParam MakeHelper(string name, Action<FighterEffectParam>? change = null, string clip = "idle")
    {
        var definition = new FighterEffectParam { id = name };
        change?.Invoke(definition);
        definition.prefab = new FighterPlan { Name = name, Clips = [new StillClip(clip, 15)], Definition = () => definition }.ToTemplate();
        return definition;
    }

    private sealed class StillClip(string name, int frames) : Clip(name, 30, frames / 30f)
    {
        public override void Sample(SceneObject target, float time) { }
    }
}
