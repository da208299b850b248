using Yearlight.App.Kit;
using Yearlight.App.Startup;
using Yearlight.Engine;
using Yearlight.Engine.Run;
using Yearlight.Platform;
using Yearlight.Platform.Input;
using Yearlight.Player.Account.Requests;
using Yearlight.Player.Saves;

namespace Yearlight.ScreenWalk;

internal sealed partial class Walk
{
    /// <summary>The first start of a new player.</summary>
    private async Task Start()
    {
        await visitor.Until(static () => GameHost.I.Scenes.Active == InitState.Name, "the loading screen");
        await visitor.Look("loading");
        await visitor.Until(static () => GameHost.I.Scenes.Active == SceneNames.Menu, "the logo");
        await visitor.Wait(1.2);
        await visitor.Look("logo");
        await visitor.Wait(3);
        await visitor.Look("title");
        await visitor.Press(Key.J);
        await visitor.Arrive(SceneNames.Fight);
        await visitor.Wait(4);
        await visitor.Look("tutorial");
        await visitor.Click("跳过教程");
        await visitor.Look("tutorial-skip");
        await visitor.Press(Key.K);
        await KnockDown();
        await visitor.Look("tutorial-floor");
        await visitor.Click("跳过教程");
        await visitor.Press(Key.D, Key.J);
        await visitor.Arrive(SceneNames.Menu);
    }

    /// <summary>The opponent lies before the player.</summary>
    private async Task KnockDown()
    {
        await visitor.Hold(Key.D, 0.9);
        await visitor.Hold(Key.J, 1.6);
        await visitor.Wait(0.9);
    }

    private async Task Menu()
    {
        await Choose(GameConst.GameMode.SINGLE_ACRADE);
        MainMenu.Return();
        await visitor.Follow("menu-return", 10);
        await visitor.Arrive(SceneNames.Menu);
        await visitor.Look("menu");
        await visitor.Press(Key.J);
        await visitor.Wait(0.6);
        await visitor.Look("menu-arcade");
        await visitor.Press(Key.K);
        await visitor.Wait(0.6);
        await visitor.Press(Key.S, Key.J);
        await visitor.Wait(0.6);
        await visitor.Press(Key.D);
        await visitor.Look("menu-versus");
        await visitor.Press(Key.K);
        await visitor.Wait(0.6);
        await visitor.Press(Key.D, Key.D);
        await visitor.Look("menu-small-buttons");
        await visitor.Press(Key.Escape);
        await visitor.Look("menu-quit");
        await visitor.Press(Key.K);
        string pages = SaveUtil.Folder.File(ServiceSettings.FileName);
        File.WriteAllText(pages, """{ "feedback": "https://example.org", "moreGames": "https://example.org" }""");
        await ToMenu();
        await visitor.Press(Key.D, Key.D, Key.D);
        await visitor.Look("menu-pages");
        File.Delete(pages);
    }
}
