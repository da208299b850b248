using Yearlight.Platform.Input;

namespace Yearlight.Input.Touch;

/// <summary>Answers by name what keyboard, mouse, pad and touch screen do now, so that they can stand in for on-screen controls.</summary>
public static class TouchInputAdapter
{
    private const float StickRest = 0.1f, MouseScale = 0.1f;

    private static readonly Dictionary<string, Key[]> Keys = new()
    {
        ["esc"] = [Key.Escape], ["del"] = [Key.Delete],
        ["return"] = [Key.Enter, Key.NumpadEnter], ["enter"] = [Key.Enter, Key.NumpadEnter],
        ["ctrl"] = [Key.LeftCtrl, Key.RightCtrl], ["control"] = [Key.LeftCtrl, Key.RightCtrl], ["leftctrl"] = [Key.LeftCtrl, Key.RightCtrl],
        ["alt"] = [Key.LeftAlt, Key.RightAlt], ["leftalt"] = [Key.LeftAlt, Key.RightAlt],
        ["shift"] = [Key.LeftShift, Key.RightShift], ["leftshift"] = [Key.LeftShift, Key.RightShift],
    };

    private static IDevices Devices => GameHost.I.Get<IDevices>();

    private static Pad? Gamepad => Devices.Pads.Count > 0 ? Devices.Pads[0] : null;

    public static bool GetButtonByKeyName(string keyName)
    {
        string name = keyName.ToLowerInvariant().Replace(" ", "");
        if (Keys.TryGetValue(name, out Key[]? keys)) return keys.Any(key => Devices.Keyboard[key].IsDown);
        bool isKnown = name.Length == 1 || name is "space" or "tab" or "backspace" or "escape" or "delete" || IsFunctionKey(name);
        return isKnown && Devices.Keyboard.Find(name)?.IsDown == true;
    }

    /// <summary>-1 to 1.</summary>
    public static float GetAxis(string axisName)
    {
        string name = axisName.ToLowerInvariant();
        float value = name switch
        {
            "" => 0,
            "horizontal" => Steer(Key.A, Key.LeftArrow, Key.D, Key.RightArrow, Stick("leftStick").X),
            "vertical" => Steer(Key.S, Key.DownArrow, Key.W, Key.UpArrow, Stick("leftStick").Y),
            "mouse x" => Devices.Pointer.Delta.X * MouseScale,
            "mouse y" => -Devices.Pointer.Delta.Y * MouseScale,
            "mouse scrollwheel" => Devices.Pointer.Wheel * MouseScale,
            _ => GetButtonByKeyName(name) ? 1 : 0,
        };
        return Math.Clamp(value, -1, 1);
    }

    private static bool IsFunctionKey(string name) => name.Length is 2 or 3 && name[0] == 'f' && char.IsAsciiDigit(name[1]);

    private static float Steer(Key back, Key backArrow, Key forth, Key forthArrow, float stick)
    {
        if (Math.Abs(stick) > StickRest) return stick;
        Keyboard keyboard = Devices.Keyboard;
        return (keyboard[forth].IsDown || keyboard[forthArrow].IsDown ? 1 : 0) - (keyboard[back].IsDown || keyboard[backArrow].IsDown ? 1 : 0);
    }

    private static Vector2 Stick(string name)
    {
        if (Gamepad is not { } pad) return Vector2.Zero;
        return new(pad.Find(name + "/right")!.Value - pad.Find(name + "/left")!.Value, pad.Find(name + "/up")!.Value - pad.Find(name + "/down")!.Value);
    }
}
