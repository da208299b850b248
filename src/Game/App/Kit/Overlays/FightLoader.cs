using Yearlight.App.Kit.Dialogs;
using Yearlight.Engine.Assets;

namespace Yearlight.App.Kit.Overlays;

/// <summary>Loads a fight behind the loading bar.</summary>
public static class FightLoader
{
    public const string Failed = "这场对战没能载入，请返回主菜单再试一次。";

    /// <summary>False when it failed: the player has been told and goes back once he has read it.</summary>
    /// <param name="load">What is loaded; it moves the bar from 0 to 1.</param>
    /// <param name="failed">What the player reads then.</param>
    public static async Task<bool> Run(Func<ResourceManager.LoadProgressHandler, Task> load, string failed, Action goBack)
    {
        GlobalUI screen = GlobalUI.I!;
        screen.Loader.show();
        screen.transUI.HideAll();                       // the bar lies under the cover
        try
        {
            await load(screen.Loader.setProcess);
            return true;
        }
        catch (Exception failure)
        {
            Log.Error("Loading a fight", failure);
            DialogManager.I?.Alert(failure is BrokenBundleException broken ? Name(broken) : failed, goBack);
            return false;
        }
        finally
        {
            screen.Loader.hide();
        }
    }

    private static string Name(BrokenBundleException failure) => MissingContent.LeaveOut(bundle => bundle == failure.Bundle) ?? GameFault.Sentence(failure);
}
