using System.Numerics;

namespace Yearlight.ContentBuilder.Drawing;

/// <summary>A part of the body that cloth may not enter.</summary>
public readonly record struct Capsule(Vector3 A, Vector3 B, float Radius);
