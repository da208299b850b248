namespace Yearlight.Platform.Drawing.Figures;

/// <summary>The file that lies beside a fighter's sheets. Events, hits and the like in it are read by others.</summary>
internal sealed record FigureIndex(
    string Id, float PixelsPerUnit, bool SecondColours, int[][][] Pictures, int[][][] Lights, Dictionary<string, FigureIndex.Clip> Clips)
{
    internal sealed record Clip(
        int Frames, bool Loops, float[] Body, int[] Picture, int[] Light, float[][] Hand, float[][] Tip, float[][] Chest, float[][] Head);
}
