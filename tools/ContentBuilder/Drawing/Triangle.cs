namespace Yearlight.ContentBuilder.Drawing;

/// <summary>A piece of a <see cref="Scene"/>, which tells what its surfaces and its lift are.</summary>
public readonly record struct Triangle(Corner A, Corner B, Corner C, int Front, int Back, float Lift);
