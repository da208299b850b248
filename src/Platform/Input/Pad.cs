using Yearlight.Platform.Loop;

namespace Yearlight.Platform.Input;

/// <summary>A gamepad with a standard layout. The same object stands for it again when it was unplugged and comes back.</summary>
public sealed class Pad(Clock clock, string name) : InputDevice(clock, "Gamepad", ControlNames)
{
    private static readonly string[] ControlNames =
    [
        "buttonSouth", "buttonEast", "buttonWest", "buttonNorth", "leftShoulder", "rightShoulder", "leftTrigger", "rightTrigger",
        "leftStickPress", "rightStickPress", "start", "select", "systemButton",
        "dpad/up", "dpad/down", "dpad/left", "dpad/right",
        "leftStick/up", "leftStick/down", "leftStick/left", "leftStick/right",
        "rightStick/up", "rightStick/down", "rightStick/left", "rightStick/right",
    ];

    public string Name { get; set; } = name;

    /// <summary>Plugged in and usable.</summary>
    public bool IsConnected { get; internal set; }

    /// <summary>Speed of the slow, heavy motor: 0 to 1, until set anew.</summary>
    public float LowMotor { get; private set; }

    /// <summary>Speed of the fast, light motor.</summary>
    public float HighMotor { get; private set; }

    public void SetMotors(float low, float high)
    {
        LowMotor = Math.Clamp(low, 0, 1);
        HighMotor = Math.Clamp(high, 0, 1);
    }

    /// <summary>Reports a stick's place: x to the right and y up, each -1 to 1.</summary>
    public void FeedStick(string stick, float x, float y)
    {
        Find(stick + "/right")!.Feed(Math.Max(x, 0));
        Find(stick + "/left")!.Feed(Math.Max(-x, 0));
        Find(stick + "/up")!.Feed(Math.Max(y, 0));
        Find(stick + "/down")!.Feed(Math.Max(-y, 0));
    }

    public override string ToString() => Name;
}
