using System.Numerics;

namespace Yearlight.ContentBuilder.Drawing;

/// <summary>One corner of a triangle, where perspective shows it.</summary>
public readonly record struct Corner(Vector3 Point, Vector3 Normal, Vector2 Across);
