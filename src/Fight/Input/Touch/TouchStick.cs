namespace Yearlight.Input.Touch;

/// <summary>What d-pad and joystick have in common: one finger owns the control and gives its two axes a direction.</summary>
public abstract class TouchStick(Vector2 corner) : TouchControl(corner)
{
    private const int Nobody = -1;

    public TouchAxis axisX { get; } = new("Horizontal", AxisState.DownLeft, AxisState.DownRight);

    public TouchAxis axisY { get; } = new("Vertical", AxisState.DownDown, AxisState.DownUp);

    /// <summary>The finger that owns the control; -1 for none.</summary>
    public int pointId { get; private set; } = Nobody;

    /// <summary>Lets keys and a pad's left stick stand in for a finger.</summary>
    public bool SimulatesKeys { get; set; }

    public override Vector2 CustomSizeRange => new(100, 1000);

    /// <summary>The directions, each -1, 0 or 1, for a finger at this place, from the control's middle.</summary>
    public abstract Vector2 GetTouchDirection(Vector2 inside);

    internal override void Update(Fingers fingers)
    {
        if (pointId != Nobody && fingers.Find(pointId) == null) Release();
        if (pointId == Nobody && fingers.Free(place => Within(place) != null) is { } finger)
        {
            pointId = finger.Id;
            fingers.Take(finger.Id);
        }
        Vector2 direction = pointId != Nobody ? GetTouchDirection(FromCanvas(fingers.Find(pointId)!.Value)) : SimulatesKeys ? Simulated() : Vector2.Zero;
        axisX.Update(direction.X);
        axisY.Update(direction.Y);
    }

    internal override void Release()
    {
        pointId = Nobody;
        axisX.Reset();
        axisY.Reset();
    }

    private Vector2 Simulated() => new(MathF.Sign(TouchInputAdapter.GetAxis(axisX.Name)), MathF.Sign(TouchInputAdapter.GetAxis(axisY.Name)));
}
