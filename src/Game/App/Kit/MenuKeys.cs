using Yearlight.Input.Menus;

namespace Yearlight.App.Kit;

/// <summary>Questions that several screens ask of the menu keys.</summary>
public static class MenuKeys
{
    /// <summary>Escape leaves a screen on which the cancel key does nothing. A pad has no such key, so its cancel button leaves.</summary>
    public static bool WantsBack(this MenuInput keys) => keys.Exit() | (keys.Cancel() && KeyBar.ShowsPads);
}
