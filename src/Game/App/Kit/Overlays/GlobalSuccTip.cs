using Yearlight.Platform.Tweening;

namespace Yearlight.App.Kit.Overlays;

/// <summary>A short success that slides in at the window's upper edge, where no screen has anything to press, and leaves by itself.</summary>
public sealed class GlobalSuccTip : UiNode
{
    private const float Hidden = 100, InTime = 0.2f, OutTime = 0.3f, RestY = 8;          // its upper rim is out of sight

    private readonly Text _text;
    private Tween? _tween;
    private bool _isShowing;

    public GlobalSuccTip()
    {
        Size = Theme.Current.Piece("tip").Size;
        Add(new Image("tip").Filling());
        _text = Add(new Text("", "label", "white", 0.5f).Middle(0, -RestY / 2));
        this.AtEdge(0.5f, 1).Position = new(0, RestY + Hidden);
        ActiveSelf = false;
    }

    /// <summary>A second text replaces the first one, but leaves at the first one's time.</summary>
    public void Show(string msg, float duration)
    {
        _text.Content = msg;
        Size = Size with { X = MathF.Max(300, _text.TextSize.X + 100) };
        if (_isShowing) return;
        _isShowing = true;
        ActiveSelf = true;
        Slide(RestY, InTime);
        Delay(duration, Hide);
    }

    private void Hide()
    {
        _isShowing = false;
        Slide(RestY + Hidden, OutTime).OnEnd(() => ActiveSelf = false);
    }

    private Tween Slide(float y, float seconds)
    {
        _tween?.Kill();
        return _tween = this.MoveYTo(y, seconds);
    }
}
