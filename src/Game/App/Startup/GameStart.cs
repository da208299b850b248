using Yearlight.App.Stages;
using Yearlight.Battle;
using Yearlight.Engine;
using Yearlight.Platform.Loop;

namespace Yearlight.App.Startup;

/// <summary>Everything between a running host and the first scene.</summary>
public static class GameStart
{
    /// <param name="switches">What the command line says to the game itself.</param>
    public static void Begin(GameHost host, IReadOnlyList<string> switches)
    {
        host.Provide<IFightHost>(new AppFightHost());
        host.Scenes.Register(FightStage.Name, static () => new FightStage());
        LoadPersistentObjects.Execute();
        if (switches is ["--fight", ..]) QuickFight.Start(switches.ElementAtOrDefault(1) ?? "").Report("Starting a fight");
    }
}
