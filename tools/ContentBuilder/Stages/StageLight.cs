using System.Numerics;

namespace Yearlight.ContentBuilder.Stages;

/// <summary>How a stage lights its fighters, and how it parts them from the background.</summary>
public sealed record StageLight
{
    /// <summary>Multiplies a fighter's colours.</summary>
    public string Tint { get; init; } = "#ffffff";
    public string Rim { get; init; } = "#ffe0b0";
    public float RimWidth { get; init; } = .034f;

    /// <summary>The shadow on the floor.</summary>
    public string Shadow { get; init; } = "#1a1036";
    public float ShadowStrength { get; init; } = .6f;

    /// <summary>Multiplies the pale dust that is raised there.</summary>
    public string Dust { get; init; } = "#ffffff";

    /// <summary>A soft halo behind a fighter.</summary>
    public string Air { get; init; } = "#ffc8a0";
    public float AirStrength { get; init; } = .45f;

    /// <summary>Where light comes from: on the body, at its edges, and for the shadow on the floor.</summary>
    public Vector3 Sun { get; init; } = new(.42f, .66f, .55f);
    public Vector2 RimFrom { get; init; } = new(.8f, .55f);
    public Vector3 FloorSun { get; init; } = new(.35f, .80f, -.55f);
}
