using Yearlight.App.Kit;
using Yearlight.App.Kit.Dialogs;
using Yearlight.App.Kit.Overlays;
using Yearlight.App.Kit.Transitions;
using Yearlight.App.Stages;
using Yearlight.Battle.Scenes;
using Yearlight.Engine.Assets;

namespace Yearlight.App.Order;

/// <summary>The way from the order screen into the fight: its assets, its scene, a moment to look, the cover.</summary>
internal static class FightLoading
{
    private const float CoverTime = 0.4f;

    /// <param name="screen">What is seen meanwhile; when it goes, the fight does not come.</param>
    /// <param name="rest">Seconds to look at the screen once all is loaded.</param>
    public static async Task Run(UiNode screen, float rest)
    {
        GlobalLoader loader = GlobalUI.I!.Loader;
        loader.show();
        try
        {
            await GlobalCtrl.I.LoadGameAssets(part => loader.setProcess(part * 0.5f));
            await ResourceManager.LoadScene(FightStage.Name, showSceneAfterLoad: false, part => loader.setProcess(0.5f + part * 0.5f));
            loader.setProcess(1);
        }
        catch (Exception failure)
        {
            Log.Error("Loading the fight", failure);
            DialogManager.I?.Alert("这场对战没能载入，请返回主菜单再试一次。", MainMenu.Return);
            return;
        }
        finally
        {
            loader.hide();
        }
        if (screen.Exists) screen.Delay(rest, static () => GlobalUI.I!.transUI.transOut(TransType.V_BOX, CoverTime, ResourceManager.showLoadedScene));
    }
}
