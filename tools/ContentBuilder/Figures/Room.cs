namespace Yearlight.ContentBuilder.Figures;

/// <summary>The picture's borders in metres from the fighter's root.</summary>
public readonly record struct Room(float Left, float Right, float Below, float Above);
