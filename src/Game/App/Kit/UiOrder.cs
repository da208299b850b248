namespace Yearlight.App.Kit;

/// <summary>What lies in front of what: the canvases of the game from back to front.</summary>
public static class UiOrder
{
    public const int Screen = 0;
    public const int TopBar = 10;
    public const int TouchControls = 100;
    public const int Loader = 200;
    public const int Dialogs = 300;
    public const int Tip = 400;
    public const int Transitions = 500;
    public const int Errors = 600;
    public const int Console = 700;
}
