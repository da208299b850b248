using Yearlight.Platform.Tweening;

namespace Yearlight.App.Kit.Transitions;

/// <summary>The tide from the left and the raven from the right meet along the lean of the whole interface.</summary>
public sealed class TransTwoBox : BaseTransItemUI
{
    /// <summary>Where the halves cover the screen together, and how far each moves out of sight.</summary>
    private const float LeftX = 0, RightX = 519, Way = 780;

    private readonly UiNode _stage;
    private readonly Image _box1, _box2;
    private readonly Vector2 _box1OutPos, _box2OutPos;
    private Tween? _tweener1, _tweener2;

    public TransTwoBox()
    {
        _stage = Add(new UiNode().Sized(Canvas.Standard.X, Canvas.Standard.Y));
        _box1 = _stage.Add(new Image("cover-left").At(LeftX, 0));
        _box2 = _stage.Add(new Image("cover-right").At(RightX, 0));
        (_box1OutPos, _box2OutPos) = (_box1.Position, _box2.Position);
    }

    public override void FadIn(TransVO vo) => Slide(vo, covers: false);

    public override void FadOut(TransVO vo) => Slide(vo, covers: true);

    public override void Close()
    {
        Stop();
        (_box1.Position, _box2.Position) = (_box1OutPos, _box2OutPos);
        ActiveSelf = true;
    }

    public override void Hide()
    {
        Stop();
        ActiveSelf = false;
    }

    public override bool Finished() => _tweener1 == null && _tweener2 == null;

    /// <summary>In a window of other proportions the halves grow with it.</summary>
    protected override void Arrange() => _stage.Scale = new(UiHost.I.Cover);

    private void Slide(TransVO vo, bool covers)
    {
        ActiveSelf = true;
        Stop();
        Vector2 in1 = _box1OutPos - new Vector2(Way, 0), in2 = _box2OutPos + new Vector2(Way, 0);
        _tweener1 = Move(_box1, covers ? in1 : _box1OutPos, covers ? _box1OutPos : in1, vo).OnEnd(() => _tweener1 = null);
        _tweener2 = Move(_box2, covers ? in2 : _box2OutPos, covers ? _box2OutPos : in2, vo).OnEnd(() =>
        {
            _tweener2 = null;
            ActiveSelf = covers;
            vo.callback?.Invoke();
        });
    }

    private Tween Move(UiNode box, Vector2 from, Vector2 to, TransVO vo)
    {
        box.Position = from;
        return Tweens.Run(this, vo.duration, from, to, at => box.Position = at).With(vo.ease).After(vo.delay);
    }

    private void Stop()
    {
        _tweener1?.Kill();
        _tweener2?.Kill();
        (_tweener1, _tweener2) = (null, null);
    }
}
