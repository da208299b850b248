using System.Numerics;

namespace Yearlight.Platform.Drawing.Particles;

/// <summary>How the particles of a system come, fly and look. Lengths in units, times in seconds, angles in degrees.</summary>
public sealed record ParticleLook
{
    /// <summary>One of the shapes: disc, glow, ember, leaf, feather, ring, shard or square.</summary>
    public string Shape { get; init; } = "disc";

    /// <summary>A film strip of sprites in place of a shape; a particle shows them once over its life.</summary>
    public IReadOnlyList<Sprite> Frames { get; init; } = [];

    /// <summary>Seconds in which new particles come.</summary>
    public float Duration { get; init; } = 1;

    /// <summary>New ones each second.</summary>
    public float Rate { get; init; }

    /// <summary>All at once, at the beginning of each turn.</summary>
    public int Burst { get; init; }

    public int Most { get; init; } = 200;

    public float Life { get; init; } = 0.6f;

    /// <summary>How much shorter a life, or slower a flight, may be by chance: 0 never, 1 down to nothing.</summary>
    public float Spread { get; init; } = 0.4f;

    public float Speed { get; init; } = 2;

    /// <summary>The middle direction; 0 is ahead, 90 up.</summary>
    public float Direction { get; init; } = 90;

    /// <summary>The angle between the outermost directions.</summary>
    public float Fan { get; init; } = 360;

    /// <summary>Half the size of the box in which they are born.</summary>
    public Vector2 Around { get; init; }

    /// <summary>Units a second, each second.</summary>
    public Vector2 Pull { get; init; }

    /// <summary>Part of the speed that is lost in a second.</summary>
    public float Drag { get; init; }

    public float Size { get; init; } = 0.1f;

    /// <summary>At the end of its life, in parts of the first size.</summary>
    public float EndSize { get; init; } = 0.2f;

    /// <summary>Degrees a second.</summary>
    public float Turn { get; init; }

    /// <summary>Points where it flies.</summary>
    public bool FollowsFlight { get; init; }

    public Colour Colour { get; init; } = Colour.White;

    public Colour EndColour { get; init; } = new(1, 1, 1, 0);

    /// <summary>Adds light instead of covering.</summary>
    public bool Adds { get; init; }

    /// <summary>Particles stay where they are when the object moves on.</summary>
    public bool InWorld { get; init; }
}
