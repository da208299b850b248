using Yearlight.ContentBuilder.Stages.Places;

namespace Yearlight.ContentBuilder.Stages;

/// <summary>All stages by their ids.</summary>
public static class StageLibrary
{
    private static readonly Dictionary<string, Func<Stage>> Painters = new()
    {
        ["desert"] = SaltFlats.Paint,
        ["bells"] = BellStairs.Paint,
        ["roost"] = Roost.Paint,
        ["garden"] = TideGardens.Paint,
        ["harps"] = WindHarps.Paint,
        ["beacon"] = GreatLamp.Paint,
    };

    public static IReadOnlyCollection<string> Ids => Painters.Keys;

    public static Stage Paint(string id) => Painters.TryGetValue(id, out var paint) ? paint()
        : throw new ArgumentException($"no stage '{id}'; there are " + string.Join(", ", Ids));
}
