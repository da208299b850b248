using static System.MathF;

namespace Yearlight.ContentBuilder.Effects;

/// <summary>How films develop between their first (0) and last (1) moment.</summary>
public static class Timing
{
    public static float Clamp(float value) => Math.Clamp(value, 0, 1);

    /// <summary>Quick at first, slow at the end.</summary>
    public static float EaseOut(float t, float power = 2.6f) => 1 - Pow(1 - Clamp(t), power);

    /// <summary>Rings thin out early, so that they do not outstay the hit.</summary>
    public static float Thin(float t) => Clamp(1.05f - t * 1.5f);

    /// <summary>A burst opens from within, at once and then wider.</summary>
    public static float Hollow(float t, float from) => t < from ? 0 : .24f + (t - from) * 1.8f;
}
