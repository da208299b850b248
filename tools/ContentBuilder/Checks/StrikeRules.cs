using Yearlight.ContentBuilder.Fights;
using Yearlight.Data.Events;

namespace Yearlight.ContentBuilder.Checks;

/// <summary>Every strike has a box and every box strikes: switching a hit area off forgets what it was armed with.</summary>
public sealed class StrikeRules(FightData data) : Rules(data)
{
    /// <summary>Up to here stands the smallest fighter.</summary>
    private const float SmallestHead = 1.2f;

    private static readonly string[] OwnEffects = ["hitEffect", "slowDown", "focusTarget"];

    /// <summary>A chain whose first blow misses never begins, and a throw without a grip throws nobody.</summary>
    private static readonly string[] Openings = ["K1A", "THROW1A", "THROW2A"];

    public override IEnumerable<Problem> Problems() => [.. Clips.SelectMany(Problems), .. Openings.SelectMany(FliesOverSmallOnes)];

    private IEnumerable<Problem> FliesOverSmallOnes(string clip)
    {
        if (Data.Areas.TryGetValue(clip, out var areas) && areas.Strikes is [var first, ..] && first.Box.Bottom > SmallestHead)
            yield return InMoves(clip, "its hit box lies above the heads of small fighters", "Strike lower, or add a 'hit' line for the chest or a foot");
    }

    private IEnumerable<Problem> Problems(string clip)
    {
        var strikes = Data.Areas[clip].Strikes;
        var hits = Data.EventsOf(clip, "hitList").ToArray();
        foreach (var hit in hits)
        {
            if (!strikes.Any(s => hit.Frame >= s.From && hit.Frame < s.To))
                yield return InEvents($"{clip}@{hit.Frame}", "this hit is armed while no hit box is on, so it strikes nobody",
                    strikes.Count == 0 ? "Give the clip a 'hit' line in moves.txt"
                        : "Move it to frame " + string.Join(" or ", strikes.Select(s => s.From)));
            if (hit.Text("hurtType") is "None" or "-1")
                yield return InEvents(hit.Group, "a hit without a hurt type leaves its target standing frozen", "Use Hurt or HurtFly");
            if (hit.Number("maxHits") <= 1 && hit.Data["specialHitList"] != null)
                yield return InEvents(hit.Group, "special hits need more than one hit", "Set maxHits");
            if (OwnEffects.Any(field => hit.Data[field] != null) && hit.Text("HitAdvanceOptions")?.Contains(nameof(HitAdvanceOptions.CustomEffect), StringComparison.Ordinal) != true)
                yield return InEvents(hit.Group, "its own effect, slow motion or close look is never seen", "Add CustomEffect to its HitAdvanceOptions");
            foreach (var tag in Tags(hit).GroupBy(t => t).Where(g => g.Count() > 1))
                yield return InEvents(hit.Group, $"the tag '{tag.Key}' stands twice in specialHitList", "Keep one First and one Last");
        }
        foreach (var strike in strikes)
        {
            if (Data.Script.Markers.Count > 0 && !hits.Any(h => h.Frame >= strike.From && h.Frame < strike.To) && !CarriesOn(clip, strike, hits))
                yield return InEvents(clip, $"its hit box is on from frame {strike.From} to {strike.To - 1}, but no hit is armed",
                    $"Add a hitList at frame {strike.From}, or take the 'hit' line out of moves.txt");
            if (strike.From >= Data.Clips[clip].Frames)
                yield return InMoves(clip, $"the hit at frame {strike.From} lies behind the clip's end", "Move it");
        }
    }

    /// <summary>A strike right after another one keeps its hit, because the area was never off.</summary>
    private bool CarriesOn(string clip, ClipAreas.Strike strike, ClipEvent[] hits) =>
        Data.Areas[clip].Strikes.Any(s => s.From < strike.From && strike.From < s.To + ClipAreas.Pause
            && (hits.Any(h => h.Frame >= s.From && h.Frame < s.To) || CarriesOn(clip, s, hits)));

    private static IEnumerable<string?> Tags(ClipEvent hit) =>
        (hit.Data["specialHitList"] as System.Text.Json.Nodes.JsonArray ?? []).Select(special => special?["tag"]?.ToString());
}
