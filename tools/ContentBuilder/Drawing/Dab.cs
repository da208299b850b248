namespace Yearlight.ContentBuilder.Drawing;

/// <summary>What the paint is at one sample.</summary>
public readonly record struct Dab(Paint Paint, float Bias = 0, bool Ink = false);
