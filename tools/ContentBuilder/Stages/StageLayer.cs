using Yearlight.ContentBuilder.Drawing;

namespace Yearlight.ContentBuilder.Stages;

/// <summary>One picture of a stage.</summary>
/// <param name="Depth">How far it follows the world: 0 never, 1 is the fighters' plane, above 1 lies before them.</param>
/// <param name="IsFloor">Sheared about the horizon instead of moved.</param>
public sealed record StageLayer(string Name, float Depth, UnitCanvas Canvas, bool IsFloor = false);
