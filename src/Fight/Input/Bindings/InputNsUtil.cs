using Yearlight.Platform.Input;

namespace Yearlight.Input.Bindings;

/// <summary>
/// Binding texts: the control paths of an action, joined by ";", one for each of its bindings. An empty entry leaves its binding alone.
/// </summary>
public static class InputNsUtil
{
    private const string Nothing = "N/A";

    /// <summary>What players call a control; the first entry that fits holds.</summary>
    public static readonly IReadOnlyList<KeyValuePair<string, string>> KeyNameMapping =
    [
        new("upArrow", "上"), new("downArrow", "下"), new("leftArrow", "左"), new("rightArrow", "右"),
        new("buttonSouth", "A"), new("buttonEast", "B"), new("buttonWest", "X"), new("buttonNorth", "Y"),
        new("leftShoulder", "LB"), new("rightShoulder", "RB"), new("leftTrigger", "LT"), new("rightTrigger", "RT"),
        new("leftStickPress", "LS"), new("rightStickPress", "RS"),
        new("dpad/up", "D-Pad 上"), new("dpad/down", "D-Pad 下"), new("dpad/left", "D-Pad 左"), new("dpad/right", "D-Pad 右"),
        new("start", "Menu"), new("select", "View"),
        new("comma", ","), new("period", "."), new("slash", "/"), new("backslash", "\\"), new("semicolon", ";"), new("quote", "'"),
        new("leftBracket", "["), new("rightBracket", "]"), new("minus", "-"), new("equals", "="), new("backquote", "`"),
    ];

    public static void OverrideInputPath(InputAction? action, string? path)
    {
        if (action == null || string.IsNullOrEmpty(path)) return;
        string[] entries = path.Split(';');
        for (int i = 0; i < Math.Min(entries.Length, action.Bindings.Count); i++)
            if (entries[i] != "") action.Bindings[i].OverridePath = entries[i];
    }

    /// <summary>The binding text of an action's overrides.</summary>
    public static string GetInputPath(InputAction inputAction) =>
        string.Join(';', inputAction.Bindings.Select(static binding => binding.OverridePath));

    /// <summary>A binding text as the player reads it.</summary>
    public static string GetInputName(string? path) =>
        string.IsNullOrEmpty(path) ? Nothing : string.Join(" / ", path.Split(';').Select(FormatBindingString));

    public static string FormatBindingString(string? input)
    {
        if (string.IsNullOrEmpty(input)) return Nothing;
        string control = ControlPath.TryRead(input, out _, out string name) ? name : input;
        string last = control[(control.LastIndexOf('/') + 1)..].Replace("<", "").Replace(">", "");
        return NameOf(control) ?? NameOf(last) ?? last.ToUpperInvariant().Replace("NUMPAD", "Num").Trim();
    }

    private static string? NameOf(string control)
    {
        foreach ((string name, string shown) in KeyNameMapping)
            if (name.Equals(control, StringComparison.OrdinalIgnoreCase)) return shown;
        return null;
    }
}
