using Yearlight.Platform.Assets;

namespace Yearlight.Platform.Drawing.Painting;

/// <summary>Small white shapes on one sheet, for particles, lamps and plain rectangles. They are computed, not loaded.</summary>
public static class Shapes
{
    /// <summary>How much larger than its core an ember with its halo is.</summary>
    public const float EmberReach = 4.2f;

    private const int Cell = 64, Border = 2, Columns = 4, Rows = 2;

    private static readonly Func<float, float, float>[] Covers = [InSquare, InDisc, InGlow, InEmber, InLeaf, InFeather, InRing, InShard];

    public static readonly Picture Sheet = new("shapes", Draw);

    /// <summary>A filled rectangle; only its middle is taken, so that its edges are sharp.</summary>
    public static readonly Area Square = new(Cell / 2 - 4, Cell / 2 - 4, 8, 8);

    public static readonly Area Disc = At(1);

    /// <summary>A round light that fades to nothing.</summary>
    public static readonly Area Glow = At(2);

    /// <summary>A bright core with a weak halo.</summary>
    public static readonly Area Ember = At(3);

    public static readonly Area Leaf = At(4);

    public static readonly Area Feather = At(5);

    public static readonly Area Ring = At(6);

    /// <summary>A pointed splinter.</summary>
    public static readonly Area Shard = At(7);

    /// <summary>A shape by its name in data files; a disc when there is none.</summary>
    public static Area Named(string name) => name switch
    {
        "square" => Square,
        "glow" => Glow,
        "ember" => Ember,
        "leaf" => Leaf,
        "feather" => Feather,
        "ring" => Ring,
        "shard" => Shard,
        _ => Disc,
    };

    private static Area At(int number) =>
        new(number % Columns * Cell + Border, number / Columns * Cell + Border, Cell - 2 * Border, Cell - 2 * Border);

    private static byte[] Draw()
    {
        byte[] pixels = new byte[Columns * Cell * Rows * Cell * 4];
        for (int y = 0; y < Rows * Cell; y++)
            for (int x = 0; x < Columns * Cell; x++)
            {
                const float half = Cell / 2f - Border;
                float cover = Covers[y / Cell * Columns + x / Cell]((x % Cell + 0.5f - Cell / 2f) / half, (y % Cell + 0.5f - Cell / 2f) / half);
                pixels.AsSpan((y * Columns * Cell + x) * 4, 4).Fill((byte)(Math.Clamp(cover, 0, 1) * 255));
            }
        return PngWriter.Write(Columns * Cell, Rows * Cell, pixels);
    }

    private static float InSquare(float x, float y) => 1;

    private static float InDisc(float x, float y) => Edge(1 - Length(x, y));

    private static float InGlow(float x, float y) => MathF.Pow(Math.Max(0, 1 - Length(x, y)), 1.7f);

    private static float InEmber(float x, float y)
    {
        float far = Length(x, y) * EmberReach;
        return far < 1 ? 1 : Edge((1.15f - far) * 0.3f) + 0.26f * MathF.Pow(Math.Max(0, 1 - far / EmberReach), 1.5f);
    }

    private static float InLeaf(float x, float y) => Edge(0.5f * (1 - x * x) * (1 - 0.25f * x) - MathF.Abs(y));

    private static float InFeather(float x, float y) => Edge(0.3f * MathF.Sqrt(Math.Max(0, 1 - x * x)) * (0.8f - 0.2f * x) - MathF.Abs(y));

    private static float InRing(float x, float y) => Edge(0.09f - MathF.Abs(Length(x, y) - 0.88f));

    private static float InShard(float x, float y) => Edge(0.22f * (1 - MathF.Abs(x)) - MathF.Abs(y));

    private static float Length(float x, float y) => MathF.Sqrt(x * x + y * y);

    /// <summary>Covered inside, with an edge about a pixel wide.</summary>
    private static float Edge(float inside) => Math.Clamp(inside * (Cell / 2f - Border) + 0.5f, 0, 1);
}
