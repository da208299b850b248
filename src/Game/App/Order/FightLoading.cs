using Yearlight.App.Kit;
using Yearlight.App.Kit.Overlays;
using Yearlight.App.Kit.Transitions;
using Yearlight.Battle.Scenes;
using Yearlight.Engine.Assets;
using Yearlight.Engine.Run;

namespace Yearlight.App.Order;

/// <summary>The way from the order screen into the fight: its assets, its scene, a moment to look, the cover.</summary>
internal static class FightLoading
{
    private const float CoverTime = 0.4f;

    /// <param name="screen">What is seen meanwhile; when it goes, the fight does not come.</param>
    /// <param name="rest">Seconds to look at the screen once all is loaded.</param>
    public static async Task Run(UiNode screen, float rest)
    {
        bool isLoaded = await FightLoader.Run(async progress =>
        {
            await GlobalCtrl.I.LoadGameAssets(part => progress(part * 0.5f));
            await ResourceManager.LoadScene(SceneNames.Fight, showSceneAfterLoad: false, part => progress(0.5f + part * 0.5f));
            progress(1);
        }, FightLoader.Failed, MainMenu.Return);
        if (isLoaded && screen.Exists) screen.Delay(rest, static () => GlobalUI.I!.transUI.transOut(TransType.V_BOX, CoverTime, ResourceManager.showLoadedScene));
    }
}
