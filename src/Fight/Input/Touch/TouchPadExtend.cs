namespace Yearlight.Input.Touch;

/// <summary>Lights the pressed arms of a d-pad.</summary>
public sealed class TouchPadExtend : UiNode
{
    private readonly TouchStick _pad;
    private readonly (Image Light, AxisState Pressed, bool IsAcross)[] _arms;

    public TouchPadExtend(TouchStick pad)
    {
        _pad = pad;
        Fills = true;
        _arms = [Arm(0, AxisState.PressUp), Arm(180, AxisState.PressDown), Arm(90, AxisState.PressLeft), Arm(-90, AxisState.PressRight)];
    }

    protected override void DisplayFrame()
    {
        foreach ((Image light, AxisState pressed, bool isAcross) in _arms)
            light.IsShown = (isAcross ? _pad.axisX : _pad.axisY).State == pressed;
    }

    private (Image, AxisState, bool) Arm(float rotation, AxisState pressed)
    {
        Image light = Add(new Image("touch-pad-on").Filling());
        light.Rotation = rotation;
        light.IsShown = false;
        return (light, pressed, pressed is AxisState.PressLeft or AxisState.PressRight);
    }
}
