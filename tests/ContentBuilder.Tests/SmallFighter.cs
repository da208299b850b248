using System.Text.Json;
using System.Text.Json.Nodes;
using Yearlight.ContentBuilder.Checks;
using Yearlight.ContentBuilder.Fights;
using Yearlight.ContentBuilder.Figures;

namespace Yearlight.ContentBuilder;

/// <summary>A helper with one clip of 20 frames that strikes from frame 4 to 6.</summary>
internal static class SmallFighter
{
    private static readonly JsonDocumentOptions Reading = new() { CommentHandling = JsonCommentHandling.Skip };

    public static FightData With(string events, string patterns = "{}")
    {
        (Move Move, ClipAreas)[] clips = [Clip("K1A"), Clip("K2A")];
        return new("small", clips, new EventScript("small", clips.ToDictionary(c => c.Move.Name, c => c.Move), Json(events), Json(patterns)),
            Json("""{ "kind": "assist", "base": { "id": "small" }, "asset": {} }"""));
    }

    public static string[] Problems(string events) =>
        [.. new FighterCheck(With(events), new KnownNames(["small"])).Problems().Select(p => p.ToString())];

    public static JsonObject Json(string text) => JsonNode.Parse(text, documentOptions: Reading)!.AsObject();

    private static (Move, ClipAreas) Clip(string name)
    {
        var move = new Move(name, 20, false);
        move.Hits.Add(new(4, 6, "blade", 0));
        return (move, new ClipAreas(move, [new(4, 7, new Box(.4f, .8f, 1.6f, 1.4f))], [(0, new Box(-.3f, 0, .3f, 1.8f))]));
    }
}
