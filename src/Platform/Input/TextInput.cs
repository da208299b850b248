using System.Numerics;
using System.Text;

namespace Yearlight.Platform.Input;

/// <summary>What the player types: characters as the system composed them, and editing keys with the system's key repeat.</summary>
public sealed class TextInput
{
    private readonly StringBuilder _waiting = new();
    private readonly List<Key> _waitingKeys = [];
    private readonly List<Key> _keys = [];

    /// <summary>
    /// Set while a text field has the focus. Only then the system composes text: otherwise its input window would open in a fight.
    /// </summary>
    public bool IsWanted { get; set; }

    /// <summary>Where the system may show what it composes: pixels of the window, from its upper left corner.</summary>
    public Vector2 Caret { get; set; }

    /// <summary>Characters entered in this frame, Chinese ones included.</summary>
    public string Entered { get; private set; } = "";

    /// <summary>Keys pressed or repeated in this frame, in order; for moving and deleting in a text field.</summary>
    public IReadOnlyList<Key> Keys => _keys;

    public void Enter(string text) => _waiting.Append(text);

    public void Enter(char character) => _waiting.Append(character);

    public void Press(Key key) => _waitingKeys.Add(key);

    internal void BeginFrame()
    {
        Entered = _waiting.Length == 0 ? "" : _waiting.ToString();
        _waiting.Clear();
        _keys.Clear();
        _keys.AddRange(_waitingKeys);
        _waitingKeys.Clear();
    }
}
