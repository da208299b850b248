namespace Yearlight.Platform.Drawing.Films;

/// <summary>What the index of films says of one of them. A frame is x, y, width, height on the sheet, and its anchor from there.</summary>
internal sealed record FilmIndex(bool Loops, FilmPlace Place, float PixelsPerUnit, int[][] Frames, FilmIndex.Light Glow)
{
    /// <summary>Light on black, in cells of equal size, to be drawn larger by a scale.</summary>
    internal sealed record Light(int Scale, int Width, int Height, int Columns, float AnchorX, float AnchorY);
}
