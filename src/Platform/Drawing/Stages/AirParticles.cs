using System.Numerics;

namespace Yearlight.Platform.Drawing.Stages;

/// <summary>Rain, snow, dust, embers, petals, feathers or leaves in the air of a stage. Sizes and speeds in units (a second).</summary>
/// <param name="Sway">How far they sway aside.</param>
/// <param name="Depth">How far they follow the world, as a layer does.</param>
/// <param name="Adds">Added to what lies behind, as light.</param>
/// <param name="Heights">Between which they are found.</param>
public sealed record AirParticles(
    string Kind, int Count, Colour Colour, AirParticles.Extent Size, Vector2 Speed, float Sway, float Depth, bool Adds, AirParticles.Extent Heights)
{
    public readonly record struct Extent(float From, float To);
}
