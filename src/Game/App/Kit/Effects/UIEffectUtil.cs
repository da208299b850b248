using System.Runtime.CompilerServices;
using Yearlight.Platform.Tweening;

namespace Yearlight.App.Kit.Effects;

/// <summary>Small movements that draw the eye to a piece of the interface. One runs on each piece at a time.</summary>
public static class UIEffectUtil
{
    private static readonly ConditionalWeakTable<UiNode, Tween> TweenMap = [];

    /// <summary>Puts the piece off its place and lets it come back.</summary>
    public static void Shake(UiNode t, float shakeX, float shakeY, UIEffectOptions? options = null)
    {
        Finish(t);
        Record(t, t.MoveFrom(new Vector2(shakeX, shakeY), (options ?? new()).duration), options);
    }

    /// <summary>Makes the piece larger and lets it come back.</summary>
    public static void Pop(UiNode t, float strength, UIEffectOptions? options = null)
    {
        Finish(t);
        float rest = t.Scale.X;
        t.Scale = new(rest + strength);
        Record(t, Tweens.Run(t, (options ?? new()).duration, rest + strength, rest, scale => t.Scale = new(scale)), options);
    }

    /// <summary>An effect that still runs is at its end first, so that the next one starts from the place of rest.</summary>
    private static void Finish(UiNode t)
    {
        if (TweenMap.TryGetValue(t, out Tween? running)) running.Complete();
    }

    private static void Record(UiNode t, Tween tween, UIEffectOptions? options)
    {
        options ??= new();
        TweenMap.AddOrUpdate(t, tween.With(options.ease).After(options.delay));
    }
}
