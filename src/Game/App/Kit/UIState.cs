namespace Yearlight.App.Kit;

/// <summary>The three states of the front end.</summary>
public enum UIState
{
    LOGO = 0,
    TITLE = 1,
    MENU = 2,
}
