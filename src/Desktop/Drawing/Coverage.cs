using System.Numerics;
using Yearlight.Platform.Drawing;
using Yearlight.Platform.Drawing.Painting;

namespace Yearlight.Desktop.Drawing;

/// <summary>
/// The parts of a large picture that show anything. Stage layers are mostly air; to draw only these parts
/// halves the work of a weak device.
/// </summary>
internal sealed class Coverage
{
    private const int Cell = 64, SmallestSide = 512;

    /// <summary>A picture that is filled up to this part is drawn whole.</summary>
    private const float WorthIt = 0.75f;

    private readonly Area[] _parts;

    private Coverage(Area[] parts) => _parts = parts;

    /// <summary>Nothing for pictures that are small or well filled.</summary>
    public static Coverage? Of(Pixels picture)
    {
        if (picture.Width < SmallestSide || picture.Height < SmallestSide) return null;
        int columns = (picture.Width + Cell - 1) / Cell, rows = (picture.Height + Cell - 1) / Cell;
        bool[] filled = new bool[columns * rows];
        for (int i = 0; i < filled.Length; i++) filled[i] = ShowsAnything(picture, i % columns, i / columns);
        return filled.Count(cell => cell) > filled.Length * WorthIt ? null : new Coverage(Join(filled, columns, rows, picture));
    }

    /// <summary>Lays the filled parts down in place of the whole rectangle, whose corners count in pixels of the picture.</summary>
    public void Split(ReadOnlySpan<Vertex> whole, List<Vertex> into)
    {
        Vertex corner = whole[0];
        Vector3 across = whole[1].Place - corner.Place, down = whole[2].Place - corner.Place;
        float width = whole[1].Texel.X - corner.Texel.X, height = whole[2].Texel.Y - corner.Texel.Y;
        foreach (Area part in _parts)
        {
            float left = MathF.Max(part.X, corner.Texel.X), right = MathF.Min(part.Right, corner.Texel.X + width);
            float top = MathF.Max(part.Y, corner.Texel.Y), bottom = MathF.Min(part.Top, corner.Texel.Y + height);
            if (left >= right || top >= bottom) continue;
            foreach (Vector2 texel in (ReadOnlySpan<Vector2>)[new(left, top), new(right, top), new(left, bottom), new(right, bottom)])
            {
                Vector2 way = (texel - corner.Texel) / new Vector2(width, height);
                into.Add(new Vertex { Place = corner.Place + across * way.X + down * way.Y, Colour = corner.Colour, Texel = texel });
            }
        }
    }

    /// <summary>Looks one pixel beyond the cell, because drawing mixes neighbours.</summary>
    private static bool ShowsAnything(Pixels picture, int column, int row)
    {
        int left = Math.Max(0, column * Cell - 1), right = Math.Min(picture.Width, (column + 1) * Cell + 1);
        int bottom = Math.Min(picture.Height, (row + 1) * Cell + 1);
        for (int y = Math.Max(0, row * Cell - 1); y < bottom; y++)
            if (picture.Data.AsSpan((y * picture.Width + left) * 4, (right - left) * 4).ContainsAnyExcept((byte)0)) return true;
        return false;
    }

    /// <summary>Joins filled cells to rows, and equal rows below each other to blocks.</summary>
    private static Area[] Join(bool[] filled, int columns, int rows, Pixels picture)
    {
        List<(int Left, int Top, int Right, int Bottom)> blocks = [];
        for (int y = 0; y < rows; y++)
            for (int x = 0; x < columns; x++)
            {
                if (!filled[y * columns + x]) continue;
                int left = x;
                while (x < columns && filled[y * columns + x]) x++;
                int above = blocks.FindIndex(block => block.Left == left && block.Right == x && block.Bottom == y);
                if (above < 0) blocks.Add((left, y, x, y + 1));
                else blocks[above] = blocks[above] with { Bottom = y + 1 };
            }
        return [.. blocks.Select(block => new Area(block.Left * Cell, block.Top * Cell,
            Math.Min(block.Right * Cell, picture.Width) - block.Left * Cell, Math.Min(block.Bottom * Cell, picture.Height) - block.Top * Cell))];
    }
}
