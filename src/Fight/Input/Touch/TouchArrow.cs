using Yearlight.Data.Bindings;

namespace Yearlight.Input.Touch;

/// <summary>The direction control: d-pad or joystick, whichever the player chose.</summary>
public sealed class TouchArrow(TouchDPad pad, TouchJoystick joyPad)
{
    public TouchDPad pad { get; } = pad;

    public TouchJoystick joyPad { get; } = joyPad;

    /// <summary>Shows the chosen control and hides the other.</summary>
    public TouchArrowType ArrowType
    {
        get;
        set
        {
            field = value;
            pad.ActiveSelf = value == TouchArrowType.Arrow;
            joyPad.ActiveSelf = value == TouchArrowType.JoyStick;
        }
    }

    public bool Up => Active.axisY.State == AxisState.PressUp;

    public bool Down => Active.axisY.State == AxisState.PressDown;

    public bool Left => Active.axisX.State == AxisState.PressLeft;

    public bool Right => Active.axisX.State == AxisState.PressRight;

    private TouchStick Active => ArrowType == TouchArrowType.JoyStick ? joyPad : pad;
}
