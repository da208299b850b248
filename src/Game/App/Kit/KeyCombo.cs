using Yearlight.Data.Bindings;
using Yearlight.Engine.Models;
using Yearlight.Input.Bindings;

namespace Yearlight.App.Kit;

/// <summary>Keys that are pressed together or one after the other, as player 1 has set them.</summary>
public sealed class KeyCombo : Stack
{
    private readonly List<(char Key, KeyCap Cap)> _caps = [];

    /// <param name="keys">Letters of the usual keys; what stands between them is shown as it is: "W+J / S+J".</param>
    public KeyCombo(string keys, bool isPad)
    {
        (Gap, FitsChildren) = (4, true);
        foreach (char key in keys)
        {
            if (NameOf(key, isPad) is { } name) _caps.Add((key, Add(new KeyCap(name))));
            else if (key != ' ') Add(new TextBox(key.ToString()));
        }
        Refresh();
    }

    /// <summary>Lights the keys that are held.</summary>
    public void Light(Func<char, bool> isHeld)
    {
        foreach ((char key, KeyCap cap) in _caps) cap.Colour = isHeld(key) ? Theme.Current.Colour("lamp") : Colour.White;
    }

    private static string? NameOf(char key, bool isPad)
    {
        InputSetParam set = GlobalModel.I.gameSettingModel.P1Input;
        (InputSetVO keys, JoyInputSetVO buttons) = (set.keySet, set.joySet);
        string? path = key switch
        {
            'W' => isPad ? "dpad/up" : keys.up,
            'S' => isPad ? "dpad/down" : keys.down,
            'A' => isPad ? "dpad/left" : keys.left,
            'D' => isPad ? "dpad/right" : keys.right,
            'J' => isPad ? buttons.attack : keys.attack,
            'K' => isPad ? buttons.jump : keys.jump,
            'L' => isPad ? buttons.dash : keys.dash,
            'U' => isPad ? buttons.skill : keys.skill,
            'I' => isPad ? buttons.bisha : keys.bisha,
            'O' => isPad ? buttons.special : keys.special,
            'P' => isPad ? buttons.zeltor : keys.zeltor,
            _ => null,
        };
        return path == null ? null : InputNsUtil.GetInputName(path.Split(';')[0]).Replace("D-Pad ", "");
    }

    /// <summary>A text that takes its room in a row.</summary>
    private sealed class TextBox : UiNode
    {
        public TextBox(string content)
        {
            Text text = new(content, "tag", "mist", 0.5f);
            Size = new(text.TextSize.X + 2, 28);
            Add(text).Middle();
        }
    }
}
