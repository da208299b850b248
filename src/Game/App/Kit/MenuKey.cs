namespace Yearlight.App.Kit;

/// <summary>What a key does in menus, for naming it on the screen.</summary>
public enum MenuKey
{
    Move,
    UpDown,
    LeftRight,
    Confirm,
    Cancel,
    Pages,
    Setting,
    Exit,

    /// <summary>What can never be bound to anything else, and so always leads out.</summary>
    GiveUp,

    /// <summary>Enter and Escape, while a text is typed.</summary>
    Enter,
}
