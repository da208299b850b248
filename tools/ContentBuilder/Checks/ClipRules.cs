using Yearlight.ContentBuilder.Fights;

namespace Yearlight.ContentBuilder.Checks;

/// <summary>The clips that the fight plays by name, and the frames that it counts on.</summary>
public sealed class ClipRules(FightData data) : Rules(data)
{
    private static readonly Dictionary<string, int> Shortest = new()
    {
        ["idle"] = 1, ["walk"] = 1, ["jump"] = 44, ["defense"] = 13, ["dash"] = 2, ["hurt"] = 26, ["held"] = 17, ["hurt_fly"] = 40, ["fall_down"] = 1,
        ["get_up"] = 1, ["quick_up"] = 1, ["intro"] = 1, ["win"] = 1, ["fail"] = 1,
    };

    private static readonly (string Field, string Clip)[] Transformations = [("zelTor", "ZT"), ("zelTorW", "ZT_W"), ("zelTorS", "ZT_S")];

    public override IEnumerable<Problem> Problems()
    {
        foreach (var marker in Data.Script.Markers.Concat(Data.Script.Labels))
            if (!Data.Clips.TryGetValue(marker.Clip, out var clip))
                yield return InEvents(marker.Clip, "there is no such clip", "Draw it in moves.txt or correct the name");
            else if (marker.Frame < 0 || marker.Frame >= clip.Frames)
                yield return InEvents(marker.Clip, $"frame {marker.Frame} lies outside the clip", $"It has the frames 0 to {clip.Frames - 1}");
        if (Data.Kind != "fighter") yield break;
        foreach (var (name, frames) in Shortest)
            if (!Data.Clips.TryGetValue(name, out var clip))
                yield return InMoves(name, "the clip is missing, and the fight would wait for its end", "Draw it");
            else if (clip.Frames < frames)
                yield return InMoves(name, $"it has {clip.Frames} frames", $"The fight plays up to frame {frames - 1} of it: make it longer");
        foreach (var (_, name) in Sensing.Starts)
            if (!Data.Clips.ContainsKey(name)) yield return InMoves(name, "the clip is missing, so its keys would do nothing", "Draw it");
        foreach (var (field, clip) in Transformations)
            if (Data.Definition["asset"]?[field] != null && !Data.Clips.ContainsKey(clip))
                yield return InMoves(clip, $"the clip is missing, but definition.json has {field}", "Draw it");
    }
}
