using System.Text.Json.Nodes;

namespace Yearlight.ContentBuilder.Fights;

/// <summary>A box in game units from a fighter's pivot, which looks to the right.</summary>
public readonly record struct Box(float Left, float Bottom, float Right, float Top)
{
    /// <summary>The game takes a place of exactly 0 as "leave it".</summary>
    private const float AlmostNothing = .001f;

    public float Width => Right - Left;
    public float Height => Top - Bottom;

    public static Box Of(float[] sides) => new(sides[0], sides[1], sides[2], sides[3]);

    public static Box Union(IEnumerable<Box> boxes) => boxes.Aggregate((a, b) => a.With(b));

    public Box With(Box other) => new(MathF.Min(Left, other.Left), MathF.Min(Bottom, other.Bottom), MathF.Max(Right, other.Right),
        MathF.Max(Top, other.Top));

    public Box Moved(float x, float y) => new(Left + x, Bottom + y, Right + x, Top + y);

    /// <summary>How far the side that differs most is away.</summary>
    public float Apart(Box other) => MathF.Max(MathF.Max(MathF.Abs(Left - other.Left), MathF.Abs(Right - other.Right)),
        MathF.Max(MathF.Abs(Bottom - other.Bottom), MathF.Abs(Top - other.Top)));

    /// <summary>As the place and size of an area of one by one.</summary>
    public JsonObject ToArea() => new()
    {
        ["pos"] = new JsonArray(Place((Left + Right) / 2), Place((Bottom + Top) / 2)),
        ["scale"] = new JsonArray(Round(Width), Round(Height)),
    };

    private static float Place(float value) => Round(value) is var rounded && rounded != 0 ? rounded : AlmostNothing;

    private static float Round(float value) => MathF.Round(value, 3);
}
