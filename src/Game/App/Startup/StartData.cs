using Yearlight.App.Kit;
using Yearlight.Engine.Assets;
using Yearlight.Engine.Models;
using Yearlight.Ui.Debugging;

namespace Yearlight.App.Startup;

/// <summary>The tables of the whole game, and the small pictures of its menus: every way into the game begins with them.</summary>
internal static class StartData
{
    private const float Tables = 0.3f, Pictures = 0.4f;

    /// <param name="progress">Hears 0 to 0.7.</param>
    /// <exception cref="GameFault">There are no tables for this program. Without the pictures it goes on.</exception>
    public static async Task Load(Action<float>? progress = null)
    {
        await Open("gamedata", whole: true, Tell("loadABProgress", 0, Tables));
        if (!ContentFormat.IsFitting)
        {
            ContentFolder.AskForBuild(ResUtils.getPackageABFloder());
            throw GameFault.OfContent();
        }
        await Open("pictures", whole: false, Tell("loadABProgress2", Tables, Pictures));
        GlobalModel.I.LoadGameData();

        ResourceManager.LoadProgressHandler Tell(string step, float before, float share) => part =>
        {
            GameDebugger.Log($"{step} {part}");
            progress?.Invoke(before + share * part);
        };
    }

    private static Task Open(string bundle, bool whole, ResourceManager.LoadProgressHandler progress) =>
        ResourceManager.LoadAndCacheAB(ResourceManager.CacheType.DEFAULT, [ResUtils.getABUrl(bundle)], whole, progress);
}
