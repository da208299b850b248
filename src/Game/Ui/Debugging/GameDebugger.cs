using System.Globalization;

namespace Yearlight.Ui.Debugging;

/// <summary>Lines for whoever watches the game at work: they go to the log, and with the time of day into a window when there is one.</summary>
public sealed class GameDebugger : UiNode
{
    private readonly UiNode _debugWin = new();
    private readonly ScrollText _debugText = new();

    public GameDebugger()
    {
        I = this;
        this.Filling();
        Add(new Button("日志", "s", align: 0.5f).At(8, 170, 84, 32).OnClick(toggleDebugWin));
        Add(_debugWin).At(8, 208, 620, 300).ActiveSelf = false;
        _debugWin.Add(new Image("panel").Filling());
        _debugWin.Add(_debugText.At(20, 14, 580, 232));
        _debugWin.Add(new Button("清空", "s", align: 0.5f).At(20, 256, 84, 32).OnClick(doClearLog));
    }

    /// <summary>Absent unless the game was started with its tools.</summary>
    public static GameDebugger? I { get; private set; }

    public string Lines => _debugText.Lines;

    public static void Log(string msg)
    {
        Platform.Log.Info(msg);
        I?.doLog(msg);
    }

    public static void LogWarning(string msg)
    {
        Platform.Log.Warning(msg);
        I?.doLog("[Warning] " + msg);
    }

    public static void LogError(string msg)
    {
        Platform.Log.Error(msg);
        I?.doLog("[Error] " + msg);
    }

    public void toggleDebugWin() => _debugWin.ActiveSelf = !_debugWin.ActiveSelf;

    public void doClearLog() => _debugText.Clear();

    protected override void Destroyed() => I = null;

    private void doLog(string msg) =>
        _debugText.AppendText(GameHost.I.Clock.LocalNow.ToString("HH:mm:ss", CultureInfo.InvariantCulture) + " - " + msg);
}
