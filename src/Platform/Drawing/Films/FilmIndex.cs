namespace Yearlight.Platform.Drawing.Films;

/// <summary>What the index of films says of one of them: its frames, and the light of each, as pieces on their sheets.</summary>
internal sealed record FilmIndex(bool Loops, FilmPlace Place, float PixelsPerUnit, int[][][] Pictures, int[][][] Lights);
