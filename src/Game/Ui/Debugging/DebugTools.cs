using Yearlight.App.Kit;
using Yearlight.App.Kit.Overlays;
using Yearlight.Platform.Input;

namespace Yearlight.Ui.Debugging;

/// <summary>What lies over the game for who works on it, as the command line asks for it.</summary>
public static class DebugTools
{
    private static readonly Dictionary<string, Func<UiNode>> Tools = new()
    {
        ["--console"] = static () => new DebugWindows(),
        ["--effects"] = static () => new EffectTester(),
        ["--touch"] = static () => new TouchDebugScene(),
    };

    public static void Show(IReadOnlyList<string> switches)
    {
        foreach (string name in switches)
            if (Tools.TryGetValue(name, out Func<UiNode>? make)) Canvas.Show(make(), UiOrder.Console, survivesSceneChange: true);
    }

    /// <summary>Both windows of the log; F12 opens the large one.</summary>
    private sealed class DebugWindows : UiNode
    {
        private readonly SimpleDebugConsole _console;

        public DebugWindows()
        {
            this.Filling();
            Add(new GameDebugger());
            Text rate = Add(new FPSText().Rimmed().At(20, 218));
            _console = Add(new SimpleDebugConsole());
            _console.Area.Add(new TextChild(rate, "tag", "mist", 1)).At(1260, 684);         // the console covers the other one
        }

        protected override void DisplayFrame()
        {
            if (GameHost.I.Get<IDevices>().Keyboard[Key.F12].WentDown) _console.ActiveSelf = !_console.ActiveSelf;
        }
    }
}
