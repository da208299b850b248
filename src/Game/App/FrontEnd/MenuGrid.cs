namespace Yearlight.App.FrontEnd;

/// <summary>
/// The buttons of the main menu by column and row. Each one is compared with the one before it: close to it in width it
/// belongs to the same column, farther away or beside it in one line it begins the next one.
/// </summary>
public sealed class MenuGrid<T> where T : class
{
    private const int Column = 10;
    private const float ColumnWidth = 100;

    private readonly Dictionary<int, T> _buttons = [];
    private (int Key, Vector2 Place)? _last;

    public void Add(T button, Vector2 place)
    {
        int key = _last is not { } last ? 0 : IsSameColumn(place, last.Place) ? last.Key + 1 : last.Key / Column * Column + Column;
        _buttons[key] = button;
        _last = (key, place);
    }

    /// <summary>The button that lies there, or the first one of that column; none when nothing is there.</summary>
    public T? Move(T from, int columns, int rows)
    {
        int key = KeyOf(from) + columns * Column + rows;
        if (_buttons.TryGetValue(key, out T? target)) return target;
        return key % Column > 0 ? _buttons.GetValueOrDefault(key - key % Column) : null;
    }

    private static bool IsSameColumn(Vector2 one, Vector2 other) => MathF.Abs(one.X - other.X) < ColumnWidth && one.Y != other.Y;

    private int KeyOf(T button)
    {
        foreach ((int key, T known) in _buttons)
            if (known.Equals(button)) return key;
        return 0;
    }
}
