using Yearlight.ContentBuilder.Fights;

namespace Yearlight.ContentBuilder.Checks;

/// <summary>What stops the world has to let it go on, in the same clip.</summary>
public sealed class FreezeRules(FightData data) : Rules(data)
{
    public override IEnumerable<Problem> Problems() => Clips.SelectMany(clip =>
        Supers(clip).Concat(Shakes(clip)).Concat(Transformation(clip)).Concat(SlowMotion(clip)));

    private IEnumerable<Problem> Supers(string clip)
    {
        var effects = Data.EventsOf(clip, "effectList").ToArray();
        var starts = effects.Where(e => e.Text("bisha") is "Super" or "Ultimate" or "1" or "2").ToArray();
        int end = effects.Where(e => e.Text("bisha") is "Finish" or "3").Select(e => e.Frame).DefaultIfEmpty(-1).Max();
        foreach (var start in starts)
        {
            if (end <= start.Frame)
                yield return InEvents($"{clip}@{start.Frame}", "the super move stops the world and nothing in this clip lets it go on",
                    "Add { \"bisha\": \"Finish\" } at a later frame of the clip");
            else if (Data.Areas[clip].Strikes.Any(s => s.From >= start.Frame && s.From < end))
                yield return InEvents(clip, $"it strikes before the world goes on at frame {end}, and frozen time deals no hits",
                    "Let 'Finish' come before the first strike");
        }
    }

    private IEnumerable<Problem> Shakes(string clip)
    {
        foreach (var effect in Data.EventsOf(clip, "effectList"))
            if (effect.Data["shake"]?["isHold"]?.ToString() == "true" && (float?)effect.Data["shake"]!["holdTime"] is null or <= 0)
                yield return InEvents(effect.Group, "the shake never ends", "Give it a holdTime");
    }

    private IEnumerable<Problem> Transformation(string clip)
    {
        foreach (var effect in Data.EventsOf(clip, "effectList"))
            if (effect.IsSet("veltor") && !clip.StartsWith("ZT", StringComparison.Ordinal))
                yield return InEvents(effect.Group, "only the end of a transformation clip ends 'veltor', and this is none", "Use bisha");
    }

    private IEnumerable<Problem> SlowMotion(string clip)
    {
        foreach (var effect in Data.EventsOf(clip, "effectList"))
            if ((float?)effect.Data["slowDown"]?["slowRate"] is { } rate && rate is <= 0 or > 1)
                yield return InEvents(effect.Group, $"slowRate {rate} is no part of normal speed", "Half speed is 0.5");
    }
}
