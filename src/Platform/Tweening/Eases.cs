using static System.MathF;

namespace Yearlight.Platform.Tweening;

/// <summary>The curves behind <see cref="Ease"/>: 0 to 0 and 1 to 1, some with a swing beyond.</summary>
public static class Eases
{
    private const float Back = 1.70158f, BackBoth = Back * 1.525f;

    /// <summary>How far the movement is when this part of its time is over.</summary>
    public static float At(this Ease ease, float part)
    {
        float t = Math.Clamp(part, 0, 1), left = 1 - t;
        return ease switch
        {
            Ease.Linear => t,
            Ease.InQuad => t * t,
            Ease.InOutQuad => t < 0.5f ? 2 * t * t : 1 - 2 * left * left,
            Ease.InCubic => t * t * t,
            Ease.OutCubic => 1 - left * left * left,
            Ease.InOutCubic => t < 0.5f ? 4 * t * t * t : 1 - 4 * left * left * left,
            Ease.InSine => 1 - Cos(t * PI / 2),
            Ease.OutSine => Sin(t * PI / 2),
            Ease.InOutSine => (1 - Cos(t * PI)) / 2,
            Ease.InBack => t * t * ((Back + 1) * t - Back),
            Ease.OutBack => 1 - left * left * ((Back + 1) * left - Back),
            Ease.InOutBack => t < 0.5f ? SwingIn(2 * t) / 2 : 1 - SwingIn(2 * left) / 2,
            Ease.OutElastic => t is 0 or 1 ? t : 1 + Pow(2, -10 * t) * Sin((t - 0.075f) * 2 * PI / 0.3f),
            Ease.OutFlash => 1 - left * left * left * left,
            _ => 1 - left * left,
        };
    }

    /// <summary>The same for a stretch of a longer time line: 0 before it begins, 1 after it.</summary>
    public static float Between(this Ease ease, float time, float from, float to) => ease.At((time - from) / (to - from));

    private static float SwingIn(float t) => t * t * ((BackBoth + 1) * t - BackBoth);
}
