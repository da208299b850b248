using Yearlight.Input.Touch;
using Yearlight.Platform.Input;

namespace Yearlight.App.Kit.TouchEditor;

/// <summary>Lies over one control and lets it be selected and pulled about.</summary>
public sealed class ScreenTouchInputSetItem : UiNode
{
    private const float PullDistance = 4;

    private readonly ScreenTouchInputSetter _father;
    private readonly Image _focusImg;
    private Vector2 _startOffset;
    private Vector2? _pressedAt;
    private bool _isPulled;

    public ScreenTouchInputSetItem(ScreenTouchInputSetter father, TouchControl inputer)
    {
        (_father, this.inputer) = (father, inputer);
        Fills = TakesPointer = true;
        _focusImg = Add(new Image("touch-frame").Filling());
        _focusImg.IsShown = false;
    }

    /// <summary>The control below.</summary>
    public TouchControl inputer { get; }

    public void SetFocus(bool focused) => _focusImg.IsShown = focused;

    protected override void OnPressed(Vector2 place)
    {
        _father.focus(this, isToggle: true);
        (_startOffset, _pressedAt, _isPulled) = (inputer.anchorOffet, place, false);
    }

    protected override void OnReleased() => _pressedAt = null;

    protected override void DisplayFrame()
    {
        if (_pressedAt is not { } start) return;
        Pointer pointer = GameHost.I.Get<IDevices>().Pointer;
        Vector2 way = UiHost.I.ToCanvas(pointer.Position) - start;
        if (!_isPulled && way.Length() < PullDistance) return;
        if (!_isPulled) _father.focus(this, isToggle: false);
        _isPulled = true;
        inputer.anchorOffet = _startOffset + (inputer.IsAtLowerRight ? new Vector2(-way.X, way.Y) : way);
    }
}
