using System.Globalization;
using Yearlight.App.Kit;
using Yearlight.Platform.Input;
using Yearlight.Platform.Storage;

namespace Yearlight.Ui.Debugging;

/// <summary>Everything that the game has logged, over the whole screen. Only the lines in view are laid out, however many there are.</summary>
public sealed class SimpleDebugConsole : UiNode
{
    private const float FontSize = 70 / 3f, LineHeight = 28, Top = 16;       // 35 points on a screen of 1920 x 1080: read from afar
    private const int VisibleLines = 22;

    private static readonly (LogLevel Level, string Name, string Colour)[] Kinds =
        [(LogLevel.Info, "Log", "white"), (LogLevel.Warning, "Warning", "lamp"), (LogLevel.Error, "Error", "ember")];

    private readonly Lock _lock = new();
    private readonly List<(LogLevel Level, string Text)> logs = [];
    private readonly HashSet<LogLevel> _hidden = [];
    private readonly Text[] _lines = [.. Enumerable.Range(0, VisibleLines).Select(static _ =>
        new Text { Style = Theme.Current.Text("fine") with { Size = FontSize }, MaxWidth = Canvas.Standard.X - 40 })];
    private readonly ScrollView _view;
    private int _startIndex;

    public SimpleDebugConsole()
    {
        this.Filling().ActiveSelf = false;
        Add(new Image(UiPainter.White, 0, 0) { TakesPointer = true, Colour = Theme.Current.Colour("night/90") }.Filling());
        Area = Add(new UiNode().Sized(Canvas.Standard.X, Canvas.Standard.Y).Middle());
        _view = Area.Add(new ScrollView().At(0, Top, Canvas.Standard.X, VisibleLines * LineHeight));
        for (int i = 0; i < VisibleLines; i++) Area.Add(_lines[i]).At(20, Top + (i + 0.5f) * LineHeight);
        Stack controls = Area.Add(new Stack { Gap = 12 });
        controls.AddAll(Control("Clear", Clear), Control("Copy", CopyLogs), Control("Export", ExportLogs), Control("Canvas", ReportCanvases));
        foreach ((LogLevel level, string name, _) in Kinds) controls.Add(Filter(level, name == "Log" ? "Normal" : name));
        controls.Add(Control("Close", () => ActiveSelf = false));
        controls.At(20, 664);
        Log.Written += Capture;
    }

    /// <summary>Where everything stands, in the middle of wide windows.</summary>
    public UiNode Area { get; }

    /// <summary>Puts the whole log on the clipboard.</summary>
    public void CopyLogs()
    {
        if (LogText() is { Length: > 0 } text) GameHost.I.Get<IDevices>().Clipboard = text;
    }

    /// <summary>Writes the log into the player's data folder.</summary>
    public void ExportLogs()
    {
        if (LogText() is not { Length: > 0 } text) return;
        string name = $"debug_log_{GameHost.I.Clock.LocalNow.ToString("yyyyMMdd_HHmmss", CultureInfo.InvariantCulture)}.log";
        try
        {
            string path = GameHost.I.Get<DataFolder>().File(name);
            File.WriteAllText(path, text);
            Log.Info("Logs exported to: " + path);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Error("Writing " + name, failure);
        }
    }

    /// <summary>Logs what was switched off on the canvases that only show things, and what could be.</summary>
    public static void ReportCanvases()
    {
        foreach (StaticCanvasConfigurator still in GameHost.I.World.FindAll<StaticCanvasConfigurator>())
        {
            still.ExportReport();
            still.ShowCurrentStatus();
            still.FindOptimizableElements();
        }
    }

    public void ShowDebug() => ActiveSelf = true;

    protected override void DisplayFrame()
    {
        lock (_lock)
        {
            List<(LogLevel Level, string Text)> shown = _hidden.Count == 0 ? logs : logs.FindAll(entry => !_hidden.Contains(entry.Level));
            FindStart(Math.Max(0, shown.Count - VisibleLines));
            for (int i = 0; i < VisibleLines; i++) ShowLine(_lines[i], _startIndex + i < shown.Count ? shown[_startIndex + i] : default);
        }
    }

    protected override void Destroyed() => Log.Written -= Capture;

    /// <summary>Comes from whichever thread has logged.</summary>
    private void Capture(LogLevel level, string text)
    {
        lock (_lock) logs.Add((level, text));
    }

    private void Clear()
    {
        lock (_lock) logs.Clear();
    }

    private string LogText()
    {
        lock (_lock) return string.Concat(logs.Select(static entry => $"[{Kinds[(int)entry.Level].Name}] {entry.Text}\n"));
    }

    /// <summary>New lines come into view as long as the last one was.</summary>
    /// <param name="last">The first line in view when the last one is, too.</param>
    private void FindStart(int last)
    {
        bool isAtEnd = _view.Content.Size.Y <= _view.Size.Y || _view.VerticalPosition < 0.001f;
        float height = _view.Size.Y + last * LineHeight;
        if (_view.Content.Size.Y != height)
        {
            _view.Content.Size = new(_view.Size.X, height);
            _view.VerticalPosition = isAtEnd || last == 0 ? 0 : 1 - Math.Min(1, _startIndex / (float)last);
        }
        _startIndex = last == 0 ? 0 : (int)MathF.Round((1 - _view.VerticalPosition) * last);
    }

    private static void ShowLine(Text line, (LogLevel Level, string? Text) entry)
    {
        line.Content = entry.Text?.ReplaceLineEndings(" ") ?? "";
        line.Colour = Theme.Current.Colour(Kinds[(int)entry.Level].Colour);
    }

    private static Button Control(string label, Action work) => new Button(label, "s", align: 0.5f).Sized(120, 40).OnClick(work);

    private Button Filter(LogLevel level, string label)
    {
        Button button = new Button(label, "s", align: 0.5f).Sized(130, 40);
        return button.OnClick(() =>
        {
            if (!_hidden.Remove(level)) _hidden.Add(level);
            button.Label.Alpha = _hidden.Contains(level) ? 0.35f : 1;
        });
    }
}
