namespace Yearlight.Platform.Drawing.Films;

/// <summary>What the index of films says of one of them: its frames, and the light of each, as pieces on their sheets.</summary>
internal sealed record FilmIndex(bool Loops, FilmPlace Place, float PixelsPerUnit, int[][][] Pictures, int[][][] Lights)
{
    /// <summary>As written by earlier builds: a frame is x, y, width, height on the sheet, and its anchor from there.</summary>
    public int[][]? Frames { get; init; }

    public Light? Glow { get; init; }

    /// <summary>Light on black, in cells of equal size, to be drawn larger by a scale.</summary>
    internal sealed record Light(int Scale, int Width, int Height, int Columns, float AnchorX, float AnchorY);
}
