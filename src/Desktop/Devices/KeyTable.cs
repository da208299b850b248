using Microsoft.Xna.Framework.Input;
using Key = Yearlight.Platform.Input.Key;

namespace Yearlight.Desktop.Devices;

/// <summary>The window library's keys as the game names them.</summary>
internal static class KeyTable
{
    private static readonly Dictionary<Keys, Key> Table = Build();

    public static Key? Find(Keys key) => Table.TryGetValue(key, out Key found) ? found : null;

    private static Dictionary<Keys, Key> Build()
    {
        Dictionary<Keys, Key> table = new()
        {
            [Keys.Up] = Key.UpArrow, [Keys.Down] = Key.DownArrow, [Keys.Left] = Key.LeftArrow, [Keys.Right] = Key.RightArrow,
            [Keys.Space] = Key.Space, [Keys.Enter] = Key.Enter, [Keys.Escape] = Key.Escape, [Keys.Tab] = Key.Tab, [Keys.Back] = Key.Backspace,
            [Keys.Delete] = Key.Delete, [Keys.Insert] = Key.Insert, [Keys.Home] = Key.Home, [Keys.End] = Key.End,
            [Keys.PageUp] = Key.PageUp, [Keys.PageDown] = Key.PageDown,
            [Keys.LeftShift] = Key.LeftShift, [Keys.RightShift] = Key.RightShift, [Keys.LeftControl] = Key.LeftCtrl,
            [Keys.RightControl] = Key.RightCtrl, [Keys.LeftAlt] = Key.LeftAlt, [Keys.RightAlt] = Key.RightAlt,
            [Keys.LeftWindows] = Key.LeftWindows, [Keys.RightWindows] = Key.RightWindows, [Keys.Apps] = Key.ContextMenu,
            [Keys.OemComma] = Key.Comma, [Keys.OemPeriod] = Key.Period, [Keys.OemQuestion] = Key.Slash, [Keys.OemPipe] = Key.Backslash,
            [Keys.OemBackslash] = Key.Backslash, [Keys.OemSemicolon] = Key.Semicolon, [Keys.OemQuotes] = Key.Quote,
            [Keys.OemOpenBrackets] = Key.LeftBracket, [Keys.OemCloseBrackets] = Key.RightBracket, [Keys.OemMinus] = Key.Minus,
            [Keys.OemPlus] = Key.Equals, [Keys.OemTilde] = Key.Backquote,
            [Keys.CapsLock] = Key.CapsLock, [Keys.NumLock] = Key.NumLock, [Keys.Scroll] = Key.ScrollLock,
            [Keys.PrintScreen] = Key.PrintScreen, [Keys.Pause] = Key.Pause,
            [Keys.Add] = Key.NumpadPlus, [Keys.Subtract] = Key.NumpadMinus, [Keys.Multiply] = Key.NumpadMultiply,
            [Keys.Divide] = Key.NumpadDivide, [Keys.Decimal] = Key.NumpadPeriod,
        };
        AddRow(table, Keys.A, Key.A, 26);
        AddRow(table, Keys.D0, Key.Digit0, 10);
        AddRow(table, Keys.NumPad0, Key.Numpad0, 10);
        AddRow(table, Keys.F1, Key.F1, 12);
        return table;
    }

    private static void AddRow(Dictionary<Keys, Key> table, Keys first, Key firstName, int count)
    {
        for (int i = 0; i < count; i++) table.Add(first + i, firstName + i);
    }
}
