namespace Yearlight.Input.Touch;

/// <summary>What an axis of an on-screen control reports: a direction begins with its down state and goes on with its press state.</summary>
public enum AxisState
{
    None = 0,
    DownUp = 4,
    DownDown = 5,
    DownLeft = 6,
    DownRight = 7,
    PressUp = 8,
    PressDown = 9,
    PressLeft = 10,
    PressRight = 11,
}
