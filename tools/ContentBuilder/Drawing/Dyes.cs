using System.Numerics;

namespace Yearlight.ContentBuilder.Drawing;

/// <summary>
/// Second colours are looked up by the first ones. Paints that look alike at first but differ afterwards get different dyes, and a
/// fully covered pixel tells its dye in the last three bits of its cover.
/// </summary>
public static class Dyes
{
    public const int Count = 8;

    /// <summary>Colours nearer than this, on a scale of 0 to 1, can be mistaken for each other.</summary>
    private const float Alike = .10f;

    /// <summary>Gives every paint the dye in which it can be mistaken least.</summary>
    public static void Assign(Dictionary<string, Paint> own, Dictionary<string, Paint> second)
    {
        var groups = new List<string>[Count];
        for (int i = 0; i < Count; i++) groups[i] = [];
        foreach (string name in own.Keys.ToArray())
        {
            int dye = Enumerable.Range(0, Count).MinBy(d => groups[d].Sum(other =>
                Mistaken(own[name], second[name], own[other], second[other])));
            groups[dye].Add(name);
            own[name] = own[name] with { Dye = dye };
        }
    }

    /// <summary>How wrong the second colours would be if the two paints were taken for one.</summary>
    private static float Mistaken(Paint own, Paint second, Paint otherOwn, Paint otherSecond)
    {
        float wrong = 0;
        foreach (var (from, to) in Tones(own, second))
            foreach (var (otherFrom, otherTo) in Tones(otherOwn, otherSecond))
                if (Vector3.Distance(from, otherFrom) < Alike) wrong += Vector3.Distance(to - from, otherTo - otherFrom);
        return wrong;
    }

    /// <summary>The tones of a paint, and what they become where they mix with its ink.</summary>
    private static IEnumerable<(Vector3 From, Vector3 To)> Tones(Paint own, Paint second)
    {
        for (float ink = 0; ink < 1; ink += .3f)
            foreach (var (from, to) in new[] { (own.Light, second.Light), (own.Shade, second.Shade), (own.Deep, second.Deep) })
                yield return (Vector3.Lerp(from, own.Ink, ink), Vector3.Lerp(to, second.Ink, ink));
    }
}
