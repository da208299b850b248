using System.Numerics;
using Yearlight.Platform.Objects;

namespace Yearlight.Platform.Tweening;

/// <summary>Starts movements of values. They run once a display frame, before the frame's hooks.</summary>
public static class Tweens
{
    /// <param name="apply">Takes how far the movement is, eased.</param>
    /// <param name="begin">Runs once when the movement begins, after its delay.</param>
    public static Tween Run(ILifetime? owner, float seconds, Action<float> apply, Action? begin = null) =>
        Runner.Add(new Tween(owner, seconds, apply, begin));

    public static Tween Run(ILifetime? owner, float seconds, float from, float to, Action<float> set) =>
        Run(owner, seconds, part => set(float.Lerp(from, to, part)));

    public static Tween Run(ILifetime? owner, float seconds, Vector2 from, Vector2 to, Action<Vector2> set) =>
        Run(owner, seconds, part => set(Vector2.Lerp(from, to, part)));

    private static TweenRunner Runner => GameHost.I.Find<TweenRunner>() ?? TweenRunner.Join(GameHost.I);
}
