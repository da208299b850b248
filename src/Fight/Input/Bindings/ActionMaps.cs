using Yearlight.Data.Bindings;
using Yearlight.Platform.Input;

namespace Yearlight.Input.Bindings;

/// <summary>The action maps: for each of both players one of his part of the keyboard and one of his pad.</summary>
internal static class ActionMaps
{
    /// <summary>Each action and the text of a player's set that binds it.</summary>
    public static readonly (string Action, Func<InputSetVO, string> Paths)[] Keys =
    [
        ("W", static set => set.up), ("S", static set => set.down), ("A", static set => set.left), ("D", static set => set.right),
        ("J", static set => set.attack), ("K", static set => set.jump), ("L", static set => set.dash), ("U", static set => set.skill),
        ("I", static set => set.bisha), ("O", static set => set.special), ("P", static set => set.zeltor),
    ];

    public static readonly (string Action, Func<JoyInputSetVO, string> Paths)[] Buttons =
    [
        ("J", static set => set.attack), ("K", static set => set.jump), ("L", static set => set.dash), ("U", static set => set.skill),
        ("I", static set => set.bisha), ("O", static set => set.special), ("P", static set => set.zeltor),
    ];

    /// <summary>Arrows and Enter, which steer menus besides player 1's own keys.</summary>
    public const string Menu = "MENU";

    private const int SlotsOfAKey = 2;

    /// <param name="player">1 or 2.</param>
    public static string OfKeys(int player) => player == 1 ? "P1" : "P2";

    public static string OfPad(int player) => player == 1 ? "P1_PAD" : "P2_PAD";

    public static InputActionSet Build(IDevices devices)
    {
        var set = new InputActionSet(devices);
        AddKeyboard(set.Add(OfKeys(1)), DefaultBindings.Player1);
        AddKeyboard(set.Add(OfKeys(2)), DefaultBindings.Player2);
        AddPad(set.Add(OfPad(1)));
        AddPad(set.Add(OfPad(2)));
        set.Add(Menu).Add("W", "<Keyboard>/upArrow").Add("S", "<Keyboard>/downArrow").Add("A", "<Keyboard>/leftArrow").Add("D", "<Keyboard>/rightArrow")
            .Add("J", "<Keyboard>/enter", "<Keyboard>/numpadEnter");
        return set;
    }

    private static void AddKeyboard(InputActionMap map, InputSetVO keys)
    {
        foreach ((string action, Func<InputSetVO, string> paths) in Keys)
        {
            string[] slots = paths(keys).Split(';');
            Array.Resize(ref slots, SlotsOfAKey);
            map.Add(action, [.. slots.Select(static path => path ?? "")]);
        }
        map.Add("PU", "<Keyboard>/escape").Add("Esc", "<Keyboard>/escape");
    }

    private static void AddPad(InputActionMap map)
    {
        map.Add("W", "<Gamepad>/dpad/up", "<Gamepad>/leftStick/up").Add("S", "<Gamepad>/dpad/down", "<Gamepad>/leftStick/down")
            .Add("A", "<Gamepad>/dpad/left", "<Gamepad>/leftStick/left").Add("D", "<Gamepad>/dpad/right", "<Gamepad>/leftStick/right");
        foreach ((string action, Func<JoyInputSetVO, string> paths) in Buttons) map.Add(action, paths(DefaultBindings.Pad));
        map.Add("PU", "<Gamepad>/start");
    }
}
