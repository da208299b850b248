namespace Yearlight.App.Kit;

/// <summary>A key of the keyboard with what is written on it.</summary>
public sealed class KeyCap : Image
{
    private const float Height = 28, Narrowest = 30, Border = 18;

    /// <summary>Keys whose names are longer than what a keyboard prints on them.</summary>
    private static readonly Dictionary<string, string> Printed = new()
    {
        ["SPACE"] = "空格", ["ENTER"] = "Enter", ["ESCAPE"] = "Esc", ["TAB"] = "Tab", ["BACKSPACE"] = "退格", ["DELETE"] = "Del", ["INSERT"] = "Ins",
        ["HOME"] = "Home", ["END"] = "End", ["PAGEUP"] = "PgUp", ["PAGEDOWN"] = "PgDn", ["CAPSLOCK"] = "Caps",
        ["LEFTSHIFT"] = "左Shift", ["RIGHTSHIFT"] = "右Shift", ["LEFTCTRL"] = "左Ctrl", ["RIGHTCTRL"] = "右Ctrl", ["LEFTALT"] = "左Alt", ["RIGHTALT"] = "右Alt",
        ["NumENTER"] = "NumEnter", ["NumPLUS"] = "Num+", ["NumMINUS"] = "Num-", ["NumMULTIPLY"] = "Num*", ["NumDIVIDE"] = "Num/", ["NumPERIOD"] = "Num.",
    };

    public KeyCap(string name) : base("key")
    {
        Text letter = new(Printed.GetValueOrDefault(name, name), "tag", "ink", 0.5f);
        Size = new(MathF.Max(Narrowest, letter.TextSize.X + Border), Height);
        Add(letter).Middle(0, 2);
    }
}
