using System.Text.Json.Nodes;

namespace Yearlight.ContentBuilder.Fights;

/// <summary>The four areas as they stand before a clip changes them.</summary>
public sealed class UsualAreas(FightData data)
{
    public JsonObject ToJson()
    {
        var stance = data.Areas.TryGetValue("idle", out var idle) ? idle.Bodies[0].Box : new Box(-.35f, 0, .35f, 1.9f);
        float middle = (stance.Bottom + stance.Top) / 2;
        return new()
        {
            ["bodyArea"] = Area("bodyArea", stance),
            ["hitArea"] = Area("hitArea", new(.4f, middle - .3f, 1.4f, middle + .3f)),
            ["checkArea"] = Area("checkArea", new(.1f, .1f, 1.5f, stance.Top)),
            ["aimArea"] = Area("aimArea", new(.75f, middle + .05f, .85f, middle + .15f)),
        };
    }

    private JsonObject Area(string name, Box usual)
    {
        var own = data.Definition["areas"]?[name] as JsonArray;
        return (own == null ? usual : Box.Of([.. own.Select(side => (float)side!)])).ToArea();
    }
}
