namespace Yearlight.Platform.Drawing.Stages;

/// <summary>The file that lies beside a stage's pictures. Lengths are units; x and y are lower left corners.</summary>
internal sealed record StageIndex(
    string Id, string Title, float Width, float Horizon, StageLight Light,
    StageIndex.Layer[] Layers, StageIndex.Part[] Parts, AirParticles[] Particles)
{
    /// <param name="Size">Its pixels across and down.</param>
    /// <param name="Patches">The pieces that show anything, from its upper left corner.</param>
    internal sealed record Layer(
        string Name, string Picture, float Depth, bool IsFloor, float X, float Y, float Width, float Height, int[] Size, int[][] Patches);

    /// <summary>A small picture that moves with a layer and in front of it; its frames lie side by side.</summary>
    internal sealed record Part(
        string Layer, string Picture, float X, float Y, float Width, float Height, float PivotX, float PivotY, int Frames, float Rate,
        PartMotion Motion, float Amount, float Period, float Phase, bool Adds, float Scale, bool Mirrored);
}
