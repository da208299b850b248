using Yearlight.App.Kit.Focus;
using Yearlight.Platform.Input;

namespace Yearlight.Ui.Bindings;

/// <summary>A row of a binding dialog: an action by its letter, or a command.</summary>
public sealed class KeySetItemData(InputActionMap? map, string label, string value, KeySetItemType type, string? keyPath = null) : FocusBtnData(label, value)
{
    public KeySetItemType type { get; } = type;

    /// <summary>The controls of the action, as the player's record keeps them; none for a command.</summary>
    public string? keyPath { get; set; } = keyPath;

    public InputActionMap? inputActionMap { get; } = map;
}
