namespace Yearlight.Input;

/// <summary>Whether players may steer now, for all sources at once.</summary>
public static class ControlSwitch
{
    public static bool GLOBAL_CONTROL_ABLE { get; set; } = true;
}
