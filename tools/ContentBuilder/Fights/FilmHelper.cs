using System.Text.Json.Nodes;
using Yearlight.ContentBuilder.Bundles;
using Yearlight.ContentBuilder.Effects;
using Yearlight.ContentBuilder.Figures;

namespace Yearlight.ContentBuilder.Fights;

/// <summary>
/// A helper that is a film of effects and no figure: an explosion, a trap, a beam. Its `definition.json` names the film, and the
/// frames and boxes in which it strikes: `"strikes": { "1-8": [left, bottom, right, top] }`.
/// </summary>
public sealed class FilmHelper(string id)
{
    public const string Clip = "call";

    private readonly JsonObject _definition = JsonText.Read("fighters", id, "definition.json");

    public static string[] Ids { get; } = [.. Directory.GetDirectories(ContentFolder.Fighters).Select(d => Path.GetFileName(d)!)
        .Where(id => JsonText.Read("fighters", id, "definition.json")["film"] != null).Order(StringComparer.Ordinal)];

    public string Id => id;

    public Film Film => FilmLibrary.Find((string)_definition["film"]!);

    public Move Move
    {
        get
        {
            var move = new Move(Clip, Film.Frames, Film.Loops);
            foreach (var (from, to, _) in Strikes()) move.Hits.Add(new(from, to, "", 0));
            return move;
        }
    }

    public ClipAreas Areas => new(Move, Strikes().Select(s => new ClipAreas.Strike(s.From, s.To + 1, s.Box)),
        [(0, new Box(-.3f, 0, .3f, 1))]);

    private IEnumerable<(int From, int To, Box Box)> Strikes() => (_definition["strikes"] as JsonObject ?? []).Select(strike =>
        strike.Key.Split('-') is [var from, var to] && int.TryParse(from, out int first) && int.TryParse(to, out int last)
            ? (first, last, Box.Of([.. strike.Value!.AsArray().Select(side => (float)side!)]))
            : throw new InvalidDataException($"fighters/{id}/definition.json: '{strike.Key}' names no frames, as 1-8 does"));
}
