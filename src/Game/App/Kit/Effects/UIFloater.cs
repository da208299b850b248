using Yearlight.Platform.Tweening;

namespace Yearlight.App.Kit.Effects;

/// <summary>Lets something hover up and down.</summary>
public sealed class UIFloater(UiNode node, float floatDistance = 10, float duration = 0.5f) : IUIEffect
{
    private Tween? _running;
    private float _rest;

    public void StartEffect()
    {
        StopEffect();
        _rest = node.Position.Y;
        _running = Tweens.Run(node, duration, _rest, _rest + floatDistance, y => node.Position = node.Position with { Y = y }).With(Ease.InOutSine).ThereAndBack();
    }

    /// <summary>It comes to rest where it was.</summary>
    public void StopEffect()
    {
        if (_running is not { IsRunning: true }) return;
        _running.Kill();
        node.Position = node.Position with { Y = _rest };
    }
}
