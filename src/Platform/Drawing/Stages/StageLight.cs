using System.Numerics;

namespace Yearlight.Platform.Drawing.Stages;

/// <summary>How a stage lights its fighters, and how it parts them from the background.</summary>
public sealed record StageLight
{
    /// <summary>Units that a point of the floor sinks on the screen for each unit that it comes nearer.</summary>
    private const float Foreshortening = 0.31f;

    /// <summary>Multiplies a fighter's colours.</summary>
    public Colour Tint { get; init; } = Colour.White;

    /// <summary>The shadow on the floor.</summary>
    public Colour Shadow { get; init; } = new(0.1f, 0.06f, 0.21f);

    public float ShadowStrength { get; init; } = 0.6f;

    /// <summary>Multiplies the pale dust that is raised there.</summary>
    public Colour Dust { get; init; } = Colour.White;

    /// <summary>A soft halo behind a fighter.</summary>
    public Colour Air { get; init; } = new(1, 0.78f, 0.63f);

    public float AirStrength { get; init; }

    /// <summary>The light that grazes a fighter's edge, and the side it comes from.</summary>
    public Colour Rim { get; init; } = new(1, 0.88f, 0.69f);

    public Vector2 RimFrom { get; init; } = new(0.8f, 0.55f);

    /// <summary>In units.</summary>
    public float RimWidth { get; init; } = 0.034f;

    /// <summary>Where the light comes from that casts shadows on the floor; z points to the camera.</summary>
    public Vector3 FloorSun { get; init; } = new(0.35f, 0.8f, -0.55f);

    /// <summary>Where the shadow of a point falls that lies one unit above the floor.</summary>
    public Vector2 ShadowFall => new(-FloorSun.X / FloorSun.Y, FloorSun.Z / FloorSun.Y * Foreshortening);
}
