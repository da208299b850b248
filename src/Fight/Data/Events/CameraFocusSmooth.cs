namespace Yearlight.Data.Events;

/// <summary>How fast the camera turns to what it shall look at.</summary>
public enum CameraFocusSmooth
{
    Unset = 0,
    IMMEDIATE = 1,
    FAST = 2,
    MEDIUM = 3,
    SLOW = 4,
}
