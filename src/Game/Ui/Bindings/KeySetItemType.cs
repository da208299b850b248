namespace Yearlight.Ui.Bindings;

/// <summary>The kinds of rows in the binding dialogs.</summary>
public enum KeySetItemType
{
    KEY = 0,
    GAME_PAD = 1,

    /// <summary>Does something to all of them.</summary>
    BUTTON = 2,
}
