using Yearlight.Input.Touch;
using Yearlight.Platform.Input;

namespace Yearlight.Spare.Input;

/// <summary>Named buttons, and where mouse and fingers are, for controls that don't ask the devices themselves.</summary>
public static class TouchInputAdapterExtras
{
    private const float Still = 0.1f, LeastDelta = 0.0001f;

    private static readonly Dictionary<string, string[]> Buttons = new()
    {
        ["jump"] = ["<Keyboard>/space", "<Gamepad>/buttonSouth"],
        ["fire1"] = ["<Keyboard>/leftCtrl", "<Mouse>/leftButton", "<Gamepad>/rightTrigger"],
        ["fire2"] = ["<Keyboard>/leftAlt", "<Mouse>/rightButton", "<Gamepad>/leftTrigger"],
        ["fire3"] = ["<Keyboard>/leftShift", "<Mouse>/middleButton", "<Gamepad>/leftShoulder"],
        ["submit"] = ["<Keyboard>/enter", "<Keyboard>/numpadEnter", "<Gamepad>/buttonSouth"],
        ["cancel"] = ["<Keyboard>/escape", "<Gamepad>/buttonEast"],
    };

    private static IDevices Devices => GameHost.I.Get<IDevices>();

    private static IReadOnlyList<TouchPoint> Fingers => Devices.Touch.Points;

    extension(TouchInputAdapter)
    {
        public static bool GetButton(string axisName) =>
            Buttons.TryGetValue(axisName.ToLowerInvariant(), out string[]? controls) ? controls.Any(IsHeld) : TouchInputAdapter.GetButtonByKeyName(axisName);

        public static bool GetMouseButton(int button) => MouseButton(button)?.IsDown == true;

        public static bool GetMouseButtonDown(int button) => MouseButton(button)?.WentDown == true;

        public static bool GetMouseButtonUp(int button) => MouseButton(button)?.WentUp == true;

        public static Vector3 mousePosition => new(Devices.Pointer.Position, 0);

        public static int touchCount => Fingers.Count;

        /// <summary>An empty record for a finger that is not there.</summary>
        public static Touch GetTouch(int index)
        {
            if (index < 0 || index >= Fingers.Count) return default;
            TouchPoint finger = Fingers[index];
            return new Touch(finger.Id, finger.Position, finger.Delta, Math.Max(GameHost.I.Clock.DisplayDelta, LeastDelta),
                TouchInputAdapter.GetTouchPhase(finger), finger.Pressure);
        }

        public static TouchPhase GetTouchPhase(TouchPoint finger) =>
            finger.WentDown ? TouchPhase.Began
            : finger.WentUp ? TouchPhase.Ended
            : finger.Delta.Length() > Still ? TouchPhase.Moved
            : TouchPhase.Stationary;
    }

    private static Control? MouseButton(int button) => button switch
    {
        0 => Devices.Pointer.Left,
        1 => Devices.Pointer.Right,
        2 => Devices.Pointer.Middle,
        _ => null,
    };

    private static bool IsHeld(string path)
    {
        ControlPath.TryRead(path, out string kind, out string control);
        InputDevice? device = kind switch { "Keyboard" => Devices.Keyboard, "Mouse" => Devices.Pointer, _ => Devices.Pads.FirstOrDefault() };
        return device?.Find(control)?.IsDown == true;
    }
}
