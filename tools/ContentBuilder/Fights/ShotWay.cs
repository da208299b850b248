using System.Text.Json.Nodes;

namespace Yearlight.ContentBuilder.Fights;

/// <summary>The room that a shot passes before an opponent could have stepped aside.</summary>
public static class ShotWay
{
    private const float Seconds = .8f, Half = .5f;

    public static Box? Of(JsonObject bullet)
    {
        if (bullet["prefab"] == null) return null;
        var offset = bullet["offset"] as JsonArray;
        float x = (float?)offset?[0] ?? 0, y = (float?)offset?[1] ?? 0;
        float time = MathF.Min(Seconds, (float?)bullet["holdTime"] ?? 3);
        var (flyX, flyY) = (string?)bullet["bulletMoveType"] switch
        {
            "Angle" => Turned((float?)bullet["angle"]?["angle"] ?? 0, (float?)bullet["angle"]?["speed"]?["start"] ?? 0),
            "Follow" => ((float?)bullet["follow"]?["speed"]?["limit"]?[0] ?? 0, 0),
            _ => ((float?)bullet["speed"]?["start"]?[0] ?? 0, (float?)bullet["speed"]?["start"]?[1] ?? 0),
        };
        var start = new Box(x - Half, y - Half, x + Half, y + Half);
        return start.With(start.Moved(flyX * time, flyY * time));
    }

    private static (float, float) Turned(float degrees, float speed)
    {
        var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
        return (cos * speed, sin * speed);
    }
}
