using Yearlight.Input.Touch;

namespace Yearlight.Spare.Input;

/// <summary>Tells what a finger does on a d-pad or joystick, for controls that wait for events. Add it to the control.</summary>
public sealed class TouchStickEvents(TouchStick stick) : UiNode
{
    private const int Nobody = -1;

    private int _finger = Nobody;
    private Vector2 OldTmpAxis;

    public event Action? onTouchStart, onTouchUp, onMoveStart, onMoveEnd;

    /// <summary>In each frame with a direction, which is told: -1, 0 or 1 on both axes.</summary>
    public event Action<Vector2>? onMove;

    /// <summary>The same in units a second; on-screen controls have no other speed than their direction.</summary>
    public event Action<Vector2>? onMoveSpeed;

    /// <summary>A direction begins.</summary>
    public event Action? OnDownUp, OnDownDown, OnDownLeft, OnDownRight;

    /// <summary>A direction goes on, in each frame.</summary>
    public event Action? OnPressUp, OnPressDown, OnPressLeft, OnPressRight;

    protected override void DisplayFrame()
    {
        if (stick.pointId != _finger) (stick.pointId == Nobody ? onTouchUp : onTouchStart)?.Invoke();
        _finger = stick.pointId;
        Move(new Vector2(stick.axisX.Value, stick.axisY.Value));
        Of(stick.axisX.State)?.Invoke();
        Of(stick.axisY.State)?.Invoke();
    }

    private void Move(Vector2 axis)
    {
        if (axis != Vector2.Zero)
        {
            if (OldTmpAxis == Vector2.Zero) onMoveStart?.Invoke();
            onMove?.Invoke(axis);
            onMoveSpeed?.Invoke(axis);
        }
        else if (OldTmpAxis != Vector2.Zero) onMoveEnd?.Invoke();
        OldTmpAxis = axis;
    }

    private Action? Of(AxisState state) => state switch
    {
        AxisState.DownUp => OnDownUp,
        AxisState.DownDown => OnDownDown,
        AxisState.DownLeft => OnDownLeft,
        AxisState.DownRight => OnDownRight,
        AxisState.PressUp => OnPressUp,
        AxisState.PressDown => OnPressDown,
        AxisState.PressLeft => OnPressLeft,
        AxisState.PressRight => OnPressRight,
        _ => null,
    };
}
