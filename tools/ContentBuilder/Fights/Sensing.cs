using System.Text.Json.Nodes;

namespace Yearlight.ContentBuilder.Fights;

/// <summary>
/// Tells the computer from where each action can strike: what the clip's hits cover, those of the clips that may follow it, and
/// how far the clip carries the fighter or its shots.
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

    /// <summary>The clip, and those that its events open as its own continuation.</summary>
    private IEnumerable<string> Chain(string first)
    {
        var chain = new List<string> { first };
        for (int i = 0; i < chain.Count; i++)
            foreach (string next in data.EventsOf(chain[i], "actionList").SelectMany(FollowUps))
                if (data.Clips.ContainsKey(next) && !chain.Contains(next) && !Starts.Any(s => s.Clip == next)) chain.Add(next);
        return chain;
    }

    private static IEnumerable<string> FollowUps(ClipEvent action) =>
        (action.Data["contActions"] as JsonArray ?? []).Select(a => (string?)a?["actionParam"]?["action"])
            .Append(action.Action("checkHitTargetAction")).OfType<string>();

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
