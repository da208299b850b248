using Yearlight.Data.Events;

namespace Yearlight.Fighters.Events.Cache;

/// <summary>What a clip says about an area at some time. What it leaves out stays as it is.</summary>
public sealed record FrameAreaCacheVO(AreaType type)
{
    public Fix64Vector2? position { get; init; }

    public Fix64Vector2? scale { get; init; }

    public Fix64? rotation { get; init; }

    /// <summary>Switches the area on or off.</summary>
    public bool? enable { get; init; }

    /// <summary>A key that switches the area on. Zero in the data means "unchanged".</summary>
    internal static FrameAreaCacheVO On(AreaType type, FrameAreaProp key) => new(type)
    {
        enable = true,
        position = key.pos == Vector2.Zero ? null : new Fix64Vector2(key.pos),
        scale = key.scale == Vector2.Zero ? null : new Fix64Vector2(key.scale),
        rotation = key.rotation == 0 ? null : new Fix64(key.rotation),
    };

    internal static FrameAreaCacheVO Off(AreaType type) => new(type) { enable = false };
}
