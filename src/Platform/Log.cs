namespace Yearlight.Platform;

/// <summary>The game's log, at three levels. Whoever shows or stores lines listens on <see cref="Written"/>.</summary>
public static class Log
{
    /// <summary>Raised for each line, on the thread that wrote it.</summary>
    public static event Action<LogLevel, string>? Written;

    /// <summary>Off: nothing is written at all.</summary>
    public static bool Enabled { get; set; } = true;

    public static void Info(string text) => Write(LogLevel.Info, text);

    public static void Warning(string text) => Write(LogLevel.Warning, text);

    public static void Error(string text) => Write(LogLevel.Error, text);

    /// <summary>One line for a failure that the game survives: what was being done, and why it failed.</summary>
    public static void Error(string doing, Exception failure) => Error($"{doing}: {failure.GetType().Name}: {failure.Message}");

    private static void Write(LogLevel level, string text)
    {
        if (Enabled) Written?.Invoke(level, text);
    }
}
