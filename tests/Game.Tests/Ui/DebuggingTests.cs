using Yearlight.App;
using Yearlight.Platform;
using Yearlight.Platform.Storage;
using Yearlight.Platform.Ui;
using Yearlight.Ui.Debugging;

namespace Yearlight.Ui;

public sealed class DebuggingTests : IDisposable
{
    private readonly KitFixture _kit = new();

    [Fact]
    public void Lines_go_to_the_log_as_they_are_and_into_the_window_with_the_time_of_day()
    {
        List<(LogLevel, string)> written = [];
        Action<LogLevel, string> listener = (level, text) =>
        {
            if (level == LogLevel.Error) written.Add((level, text));
        };
        Log.Written += listener;
        GameDebugger.LogError("early");
        GameDebugger debugger = new();
        Canvas.Show(debugger);
        GameDebugger.LogError("x");
        Log.Written -= listener;
        string time = GameHost.I.Clock.LocalNow.ToString("HH:mm:ss");
        Assert.Equal([(LogLevel.Error, "early"), (LogLevel.Error, "x")], written);
        Assert.Equal($"\n{time} - [Error] x", debugger.Lines);

        debugger.doClearLog();
        GameDebugger.LogWarning("y");
        Assert.Equal($"\n{time} - [Warning] y", debugger.Lines);
    }

    [Fact]
    public void The_console_shows_the_newest_lines_and_exports_all_of_them()
    {
        SimpleDebugConsole console = new();
        Canvas.Show(console);
        console.ShowDebug();
        Parallel.For(0, 99, number => Log.Info($"line {number}"));      // lines come from any thread
        Log.Warning("the last one");
        _kit.Wait();
        Assert.Contains(console.FindAll<Text>(), static text => text.Content == "the last one");

        console.ExportLogs();
        string name = $"debug_log_{GameHost.I.Clock.LocalNow:yyyyMMdd_HHmmss}.log";
        string[] lines = File.ReadAllLines(GameHost.I.Get<DataFolder>().File(name));
        Assert.Equal(99, lines.Count(static line => line.StartsWith("[Log] line ")));
        Assert.Equal("[Warning] the last one", lines[^1]);
    }

    public void Dispose() => _kit.Dispose();
}
