using System.Text.Json.Nodes;
using Yearlight.Battle.Clips;
using Yearlight.ContentBuilder.Figures;
using Yearlight.ContentBuilder.Packing;

namespace Yearlight.ContentBuilder.Fights;

/// <summary>When and where a clip hits and can be hit, as the figure draws it.</summary>
public sealed class ClipAreas
{
    /// <summary>Shorter strikes could fall between two steps of the fight.</summary>
    private const int ShortestStrike = 3;

    /// <summary>An area that was switched off needs this many frames before it can be on again.</summary>
    public const int Pause = 2;

    private const int LongestStep = 4;

    /// <summary>A strike also meets whoever stands closer than the blade begins.</summary>
    private const float Closest = .35f;

    /// <summary>The body's box follows the figure in steps of this size.</summary>
    private const float BodyStep = .16f;

    private readonly Move _move;

    public ClipAreas(Fighter fighter, Move move)
    {
        _move = move;
        var measure = new ClipMeasure(fighter, move);
        Strikes = ReadStrikes(measure);
        Bodies = ReadBodies(measure);
    }

    public ClipAreas(Move move, IEnumerable<Strike> strikes, IEnumerable<(int Frame, Box Box)> bodies) =>
        (_move, Strikes, Bodies) = (move, [.. strikes], [.. bodies]);

    /// <summary>Frames in which the clip hits, from the first to the one after the last.</summary>
    public IReadOnlyList<Strike> Strikes { get; }

    /// <summary>The body's box from each of these frames on.</summary>
    public IReadOnlyList<(int Frame, Box Box)> Bodies { get; }

    public Box? Reach => Strikes.Count > 0 ? Box.Union(Strikes.Select(s => s.Box)) : null;

    /// <summary>The clip's entry in `frameAreas`.</summary>
    public JsonObject ToJson()
    {
        var areas = new JsonArray(Area("bodyArea", Bodies, []));
        if (Strikes.Count > 0) areas.Add(Area("hitArea", Strikes.Select(s => (s.From, s.Box)), Ends()));
        return new() { ["clipName"] = _move.Name, ["frameAreas"] = areas };
    }

    private static JsonNode Area(string name, IEnumerable<(int Frame, Box Box)> keys, IEnumerable<int> ends) => new JsonObject
    {
        ["areaName"] = name,
        ["enableList"] = new JsonArray([.. keys.Select(key =>
        {
            var area = key.Box.ToArea();
            area["time"] = TimeOf(key.Frame);
            return area;
        })]),
        ["disableTimeList"] = new JsonArray([.. ends.Select(frame => (JsonNode)TimeOf(frame))]),
    };

    private static float TimeOf(int frame) => ClipTime.OfFrame(frame, FightData.FramesPerSecond);

    /// <summary>Between strikes that follow each other closely the area stays on and only changes its place.</summary>
    private IEnumerable<int> Ends() => Strikes.Where((strike, i) =>
        strike.To < _move.Frames && (i + 1 == Strikes.Count || Strikes[i + 1].From >= strike.To + Pause)).Select(s => s.To);

    private List<Strike> ReadStrikes(ClipMeasure measure)
    {
        var strikes = new List<Strike>();
        foreach (var hit in _move.Hits.SelectMany(Steps).OrderBy(h => h.From))
        {
            var box = Box.Of(measure.Strike(hit));
            box = box with { Left = MathF.Min(box.Left, Closest) };
            int to = Math.Max(hit.To + 1, hit.From + ShortestStrike);
            if (strikes.Count > 0 && strikes[^1] is var last && last.From == hit.From)
                strikes[^1] = new(hit.From, Math.Max(last.To, to), last.Box.With(box));
            else strikes.Add(new(hit.From, to, box));
        }
        return strikes;
    }

    /// <summary>The box of a long whirl follows the blade, or it would hit all around all the time.</summary>
    private static IEnumerable<Move.Hit> Steps(Move.Hit hit)
    {
        int frames = hit.To - hit.From + 1, steps = frames > LongestStep + 1 ? (frames + LongestStep - 1) / LongestStep : 1;
        for (int i = 0; i < steps; i++)
            yield return hit with { From = hit.From + frames * i / steps, To = hit.From + frames * (i + 1) / steps - 1 };
    }

    private List<(int, Box)> ReadBodies(ClipMeasure measure)
    {
        var bodies = new List<(int, Box Box)>();
        for (int frame = 0; frame < _move.Frames; frame++)
        {
            var box = Box.Of(measure.Body(frame));
            if (bodies.Count == 0 || bodies[^1].Box.Apart(box) > BodyStep) bodies.Add((frame, box));
        }
        return bodies;
    }

    public readonly record struct Strike(int From, int To, Box Box);
}
