using Yearlight.Data.Bindings;

namespace Yearlight.Input.Bindings;

/// <summary>
/// The keys and buttons that a player starts with. Both players share one keyboard: the second one has the arrows and the number pad,
/// and beside it a second key for each, for keyboards without one.
/// </summary>
public static class DefaultBindings
{
    public static InputSetVO Player1 => new()
    {
        up = "<Keyboard>/w", down = "<Keyboard>/s", left = "<Keyboard>/a", right = "<Keyboard>/d",
        attack = "<Keyboard>/j", jump = "<Keyboard>/k", dash = "<Keyboard>/l",
        skill = "<Keyboard>/u", bisha = "<Keyboard>/i", special = "<Keyboard>/o", zeltor = "<Keyboard>/p",
    };

    public static InputSetVO Player2 => new()
    {
        up = "<Keyboard>/upArrow", down = "<Keyboard>/downArrow", left = "<Keyboard>/leftArrow", right = "<Keyboard>/rightArrow",
        attack = "<Keyboard>/numpad1;<Keyboard>/comma", jump = "<Keyboard>/numpad2;<Keyboard>/period", dash = "<Keyboard>/numpad3;<Keyboard>/slash",
        skill = "<Keyboard>/numpad4;<Keyboard>/semicolon", bisha = "<Keyboard>/numpad5;<Keyboard>/quote",
        special = "<Keyboard>/numpad6;<Keyboard>/leftBracket", zeltor = "<Keyboard>/numpad7;<Keyboard>/rightBracket",
    };

    public static JoyInputSetVO Pad => new()
    {
        attack = "<Gamepad>/buttonWest", jump = "<Gamepad>/buttonSouth", dash = "<Gamepad>/buttonEast",
        skill = "<Gamepad>/buttonNorth", bisha = "<Gamepad>/rightShoulder", special = "<Gamepad>/leftShoulder", zeltor = "<Gamepad>/rightTrigger",
    };
}
