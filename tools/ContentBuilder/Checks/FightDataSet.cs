using Yearlight.ContentBuilder.Drawing;
using Yearlight.ContentBuilder.Fights;
using Yearlight.ContentBuilder.Figures;

namespace Yearlight.ContentBuilder.Checks;

/// <summary>The data of all fighters, and what is wrong with it.</summary>
public sealed class FightDataSet
{
    private readonly HashSet<string> _refused = [];

    private FightDataSet(FighterLibrary fighters, IReadOnlyCollection<string> ids)
    {
        var known = new KnownNames([.. fighters.Ids, .. FilmHelper.Ids]);
        var read = Cores.Map([.. ids], id => Read(fighters, id, known));
        All = [.. read.Select(r => r.Data).OfType<FightData>()];
        Problems = [.. read.SelectMany(r => r.Problems), .. new TableCheck(known).Problems(), .. PictureEffectCheck.Problems(), .. new ChallengeCheck(known).Problems(), .. new ArcadeCheck(known).Problems()];
        for (int i = 0; i < read.Length; i++)
            if (read[i].Problems.Length > 0) _refused.Add(ids.ElementAt(i));
    }

    public IReadOnlyList<FightData> All { get; }

    public IReadOnlyList<Problem> Problems { get; }

    /// <summary>Whether a fighter has problems.</summary>
    public bool IsRefused(string id) => _refused.Contains(id);

    public static FightDataSet Read(FighterLibrary fighters, params IReadOnlyCollection<string> ids) =>
        new(fighters, ids.Count > 0 ? ids : [.. fighters.Ids, .. FilmHelper.Ids]);

    /// <summary>A file that cannot be read is a problem of its fighter alone.</summary>
    private static (FightData? Data, Problem[] Problems) Read(FighterLibrary fighters, string id, KnownNames known)
    {
        try
        {
            var data = FightData.Read(fighters, id);
            return (data, [.. new FighterCheck(data, known).Problems()]);
        }
        catch (Exception error) when (error is InvalidDataException or InvalidOperationException or FormatException)
        {
            return (null, [new($"fighters/{id}", "cannot be read", error.Message, "Correct it")]);
        }
    }
}
