using Yearlight.App.Kit;
using Yearlight.App.Kit.Dialogs;
using Yearlight.App.Startup;
using Yearlight.Engine.Run;
using Yearlight.Platform;
using Yearlight.Player;

namespace Yearlight.ScreenWalk;

/// <summary>The ways through the game, from the main menu to every screen and dialog.</summary>
internal sealed partial class Walk(Visitor visitor)
{
    private const int Experience = 400_000;

    /// <summary>Each begins in the main menu, but for the first one.</summary>
    public static readonly Dictionary<string, Func<Walk, Task>> Parts = new()
    {
        ["start"] = static walk => walk.Start(),
        ["menu"] = static walk => walk.Menu(),
        ["controls"] = static walk => walk.Controls(),
        ["dialogs"] = static walk => walk.Dialogs(),
        ["selection"] = static walk => walk.Selection(),
        ["fight"] = static walk => walk.Fight(),
        ["team"] = static walk => walk.Team(),
        ["training"] = static walk => walk.Training(),
        ["results"] = static walk => walk.Results(),
        ["challenge"] = static walk => walk.Challenge(),
        ["online"] = static walk => walk.Online(),
        ["tools"] = static walk => walk.Tools(),
    };

    private static DialogManager Messages => DialogManager.I!;

    /// <summary>Answers the program's exit code.</summary>
    public async Task<int> Go(string[] parts)
    {
        int failed = 0;
        foreach (string part in parts is [] ? [.. Parts.Keys] : parts)
        {
            try
            {
                if (part != "start") await ToMenu();
                await Parts[part](this);
            }
            catch (Exception failure)
            {
                Console.Error.WriteLine($"{part}: {failure}");
                failed = 1;
            }
        }
        visitor.GoHome();
        return failed;
    }

    /// <summary>Somebody who has played for a while stands in the menu.</summary>
    private async Task ToMenu()
    {
        await visitor.Until(static () => GameHost.I.Scenes.Active is not ("" or InitState.Name or SceneNames.Loading), "the end of the loading");
        PlayerCtrl player = PlayerCtrl.I;
        player.playerModel.otherSave.isTutorialed = true;
        if (player.playerModel.exp < Experience) player.AddExp(Experience);
        player.playerModel.ghost = 12_345;
        player.playerModel.tryTicket = 3;
        await CloseAll();
        MainMenu.Return();
        await visitor.Wait(0.1);
        await visitor.Arrive(SceneNames.Menu);
        await visitor.Wait(1.2);                // the day's lamps open by themselves
        await CloseAll();
    }

    private async Task CloseAll()
    {
        while (Messages.IsShowingDialog())
        {
            Messages.CloseTopDialog();
            await visitor.Wait(0.3);
        }
    }

    private async Task LookAtDialog(string id, string? name = null)
    {
        Messages.ShowDialog(id);
        await visitor.Wait(0.6);
        await visitor.Look(name ?? id);
        await CloseAll();
    }
}
