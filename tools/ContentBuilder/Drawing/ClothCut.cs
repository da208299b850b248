namespace Yearlight.ContentBuilder.Drawing;

/// <summary>How a piece of cloth is cut, and how it feels air and bending.</summary>
/// <param name="Length">From seam to hem, in metres.</param>
/// <param name="Flare">How much wider the hem is than the seam.</param>
/// <param name="Hem">The length from side to side, as parts of <paramref name="Length"/>; empty for an even hem.</param>
public sealed record ClothCut(float Length, int Rows, float Flare, float[] Hem, float Drag, float Stiffness);
