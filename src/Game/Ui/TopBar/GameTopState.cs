namespace Yearlight.Ui.TopBar;

/// <summary>The kind of screen on which a top bar lies.</summary>
public enum GameTopState
{
    NONE = 0,
    MENU = 1,
    SUB_MENU = 2,
    SELECT_FIGHTER = 3,
    OL_SERVERS = 4,
    OL_HALL = 5,
}
