using Yearlight.Platform.Drawing.Painting;

namespace Yearlight.Spare.Battle;

/// <summary>Shows the tile map beside it, which holds the colour.</summary>
public sealed class TileMapRenderer : SceneRenderer
{
    protected override void Paint(Brush brush)
    {
        if (Owner.Get<TileMap>() is not { } map) return;
        float size = map.TileSize;
        foreach (((int column, int row), Sprite tile) in map.Tiles)
            brush.Draw(tile.Picture, new Area(tile.X, tile.Y, tile.Width, tile.Height), new Area(column * size, row * size, size, size), map.Colour);
    }
}
