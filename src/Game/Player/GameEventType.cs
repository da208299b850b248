namespace Yearlight.Player;

/// <summary>What can happen to saves and accounts.</summary>
public enum GameEventType
{
    BEFORE_SAVE = 0,
    AFTER_SAVE = 1,
    LOGIN = 2,
    LOGOUT = 3,
    USER_INFO_UPDATE = 4,

    /// <summary>May come twice in a row; answering it twice must not differ from answering it once.</summary>
    AFTER_LOAD_SAVE = 5,
}
