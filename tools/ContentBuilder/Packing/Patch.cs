namespace Yearlight.ContentBuilder.Packing;

/// <summary>A tight rectangle out of a picture, with one pixel of its surroundings all around, so that scaling shows no seams.</summary>
/// <param name="X">Left side from the picture's pivot; <paramref name="Y"/> is the top, downwards.</param>
/// <param name="Pixels">Premultiplied colour of (Width + 2) x (Height + 2) pixels.</param>
public sealed record Patch(int X, int Y, int Width, int Height, byte[] Pixels)
{
    public const int Border = 1;

    public int FullWidth => Width + 2 * Border;
    public int FullHeight => Height + 2 * Border;
}
