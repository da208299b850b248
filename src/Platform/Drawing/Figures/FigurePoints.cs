using System.Numerics;

namespace Yearlight.Platform.Drawing.Figures;

/// <summary>Places on a figure in one frame, in units from the pivot between its feet.</summary>
/// <param name="Tip">The end of the weapon, or of the hand.</param>
public readonly record struct FigurePoints(Vector2 Hand, Vector2 Tip, Vector2 Chest, Vector2 Head);
