using Yearlight.Platform.Objects;

namespace Yearlight.Platform.Drawing;

/// <summary>Sprites on a grid.</summary>
public sealed class TileMap : Component
{
    private readonly Dictionary<(int Column, int Row), Sprite> _tiles = [];

    /// <summary>Multiplies all tiles.</summary>
    public Colour Colour { get; set; } = Colour.White;

    /// <summary>Units from one tile to the next.</summary>
    public float TileSize { get; set; } = 1;

    public IReadOnlyDictionary<(int Column, int Row), Sprite> Tiles => _tiles;

    public void Set(int column, int row, Sprite? tile)
    {
        if (tile == null) _tiles.Remove((column, row));
        else _tiles[(column, row)] = tile;
    }
}
