namespace Yearlight.Platform.Drawing.Figures;

/// <summary>The file that lies beside a fighter's sheets. Hits and the like in it are read by others.</summary>
internal sealed record FigureIndex(
    string Id, float PixelsPerUnit, bool SecondColours, int[][][] Pictures, int[][][] Lights, Dictionary<string, FigureIndex.Clip> Clips)
{
    internal sealed record Clip(
        int Frames, bool Loops, float[] Body, int[] Picture, int[] Light, float[][] Hand, float[][] Tip, float[][] Chest, float[][] Head, Film[]? Events,
        float[][]? Ground = null);

    /// <summary>A film that goes off at a frame, in so many frames, turned by radians.</summary>
    internal sealed record Film(float Frame, string Effect, float[] At, float Size, float Life, float Aim);
}
