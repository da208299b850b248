using Yearlight.Platform.Tweening;

namespace Yearlight.App.Kit.Effects;

/// <summary>How a small effect runs.</summary>
public sealed record UIEffectOptions
{
    public float duration { get; init; } = 0.2f;
    public float delay { get; init; }
    public Ease ease { get; init; } = Ease.OutBack;
}
