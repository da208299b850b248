using Yearlight.Input.Bindings;
using Yearlight.Platform.Input;

namespace Yearlight.Input;

/// <summary>Player 1's pause key, on keyboard and pad. It answers also while he may not steer his fighter.</summary>
public static class PauseKey
{
    private static readonly string[] Maps = [ActionMaps.OfKeys(1), ActionMaps.OfPad(1)];

    public static bool IsHeld => Any(static key => key.IsPressed);

    public static bool WentDown => Any(static key => key.WentDown);

    private static bool Any(Func<InputAction, bool> isSo)
    {
        foreach (string map in Maps)
            if (InputNSManager.I?.getInputActionMap(map)?.Find("PU") is { } key && isSo(key)) return true;
        return false;
    }
}
