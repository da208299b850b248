using System.Text.Json.Nodes;

namespace Yearlight.ContentBuilder.Fights;

/// <summary>
/// Tells the computer from where each action can strike: what the clip's hits cover, those of the clip that follows when its
/// grab finds somebody, and how far the clip carries the fighter or its shots. A chain counts by its first blow: who starts it
/// further away strikes the air.
/// </summary>
public sealed class Sensing(FightData data)
{
    /// <summary>The clip that each kind of action starts with.</summary>
    public static readonly (string Type, string Clip)[] Starts =
    [
        ("Attack", "K1A"), ("AttackAir", "K_AIR"), ("Skill1", "KJ1A"), ("Skill2", "KJ2A"), ("ZH_Air", "ZH_AIR"),
        ("Zhao1", "ZH1A"), ("Zhao2", "ZH2A"), ("Zhao3", "ZH3A"), ("Bisha", "BS"), ("BishaUp", "BS_UP"), ("BishaSuper", "BS_SP"),
        ("BishaAir", "BS_AIR"), ("Catch1", "THROW1A"), ("Catch2", "THROW2A"),
    ];

    /// <summary>Where a helper that goes to its target strikes.</summary>
    private static readonly Box Anywhere = new(.5f, -.5f, 9, 3);

    public JsonArray ToJson()
    {
        var areas = new JsonArray();
        foreach (var (type, clip) in Starts)
        {
            if (!data.Clips.ContainsKey(clip)) continue;
            var boxes = Chain(clip).SelectMany(Reach).ToArray();
            if (boxes.Length == 0) continue;
            var area = Box.Union(boxes).ToArea();
            area["type"] = type;
            areas.Add(area);
        }
        return areas;
    }

    /// <summary>The clip, and those that it goes over to by itself.</summary>
    private IEnumerable<string> Chain(string first)
    {
        var chain = new List<string> { first };
        for (int i = 0; i < chain.Count; i++)
            foreach (string next in data.EventsOf(chain[i], "actionList").Select(e => e.Action("checkHitTargetAction")).OfType<string>())
                if (data.Clips.ContainsKey(next) && !chain.Contains(next) && !Starts.Any(s => s.Clip == next)) chain.Add(next);
        return chain;
    }

    private IEnumerable<Box> Reach(string clip)
    {
        if (data.Areas[clip].Reach is { } hits)
        {
            yield return hits;
            var way = new ClipWay(data, clip);
            if (way.Forward > .1f || MathF.Abs(way.Up) > .1f) yield return hits.Moved(way.Forward, way.Up);
        }
        if (data.EventsOf(clip, "fighterEffectList").Any(e => (bool?)e.Data["moveToTarget"]?["setX"]?["enable"] == true)) yield return Anywhere;
        foreach (var shot in data.EventsOf(clip, "bulletList").Select(e => ShotWay.Of(e.Data)).OfType<Box>()) yield return shot;
    }
}
