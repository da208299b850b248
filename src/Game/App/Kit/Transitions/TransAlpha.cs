using Yearlight.Platform.Tweening;

namespace Yearlight.App.Kit.Transitions;

/// <summary>The screen goes dark.</summary>
public sealed class TransAlpha : BaseTransItemUI
{
    private Tween? _tweener;

    public TransAlpha() => Add(new Image(UiPainter.White, 0, 0) { Colour = Theme.Current.Colour("night") }.Filling());

    public override void FadIn(TransVO vo) => Fade(1, 0, vo, () => ActiveSelf = false);

    public override void FadOut(TransVO vo) => Fade(0, 1, vo, null);

    public override void Close()
    {
        Hide();
        Alpha = 1;
        ActiveSelf = true;
    }

    public override void Hide()
    {
        _tweener?.Kill();
        _tweener = null;
        ActiveSelf = false;
    }

    public override bool Finished() => _tweener == null;

    private void Fade(float from, float to, TransVO vo, Action? atEnd)
    {
        _tweener?.Kill();
        Alpha = from;
        ActiveSelf = true;
        _tweener = Tweens.Run(this, vo.duration, from, to, alpha => Alpha = alpha).With(vo.ease).After(vo.delay).OnEnd(() =>
        {
            _tweener = null;
            atEnd?.Invoke();
            vo.callback?.Invoke();
        });
    }
}
