namespace Yearlight.Data.Events;

/// <summary>A look at one, or back to all.</summary>
public enum CameraEffectType
{
    None = 0,
    FOCUS_ONE = 1,
    FOCUS_RESUME = 2,
}
