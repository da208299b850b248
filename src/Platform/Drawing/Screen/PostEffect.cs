using System.Numerics;

namespace Yearlight.Platform.Drawing.Screen;

/// <summary>A shader laid over the whole picture.</summary>
/// <param name="Name">One of <see cref="PostEffects"/>.</param>
/// <param name="Strength">1 as it was meant, 0 nothing.</param>
public sealed record PostEffect(string Name, float Strength = 1)
{
    /// <summary>From where it spreads, 0 to 1 over the picture, y up.</summary>
    public Vector2 Centre { get; set; } = new(0.5f, 0.5f);
}
