using Yearlight.Input.Touch;

namespace Yearlight.App.Kit.TouchEditor;

/// <summary>Size and cover of the selected control.</summary>
public sealed class ScreenTouchInputItemSetTop : UiNode
{
    private readonly Slider _sizeSlider = new() { Position = new(-130, 0) };
    private readonly Slider _alphaSlider = new() { Position = new(250, 0) };

    public ScreenTouchInputItemSetTop(ScreenTouchInputSetter father)
    {
        Size = new(800, 40);
        AddAll(new Text("大小", "label", align: 1) { Position = new(-260, 0) }, _sizeSlider,
            new Text("透明度", "label", align: 1) { Position = new(120, 0) }, _alphaSlider);
        _sizeSlider.Changed += father.SetItemSize;
        _alphaSlider.Changed += father.SetItemAlpha;
    }

    /// <summary>Shows how the control is now.</summary>
    public void Read(TouchControl control)
    {
        _sizeSlider.Value = control.CustomSize / control.CustomSizeRange.Y;
        _alphaSlider.Value = control.CustomAlpha;
    }
}
