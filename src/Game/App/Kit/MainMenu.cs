using Yearlight.Battle.Scenes;
using Yearlight.Engine.Run;

namespace Yearlight.App.Kit;

/// <summary>The one way back to the main menu, for every screen.</summary>
public static class MainMenu
{
    /// <summary>Which of logo, title and main menu the scene opens with.</summary>
    public static UIState OpensWith { get; set; } = UIState.LOGO;

    public static void Return()
    {
        OpensWith = UIState.MENU;
        GlobalCtrl.I.LoadScene(SceneNames.Menu);
    }
}
