using System.Globalization;
using System.Runtime.CompilerServices;

namespace Yearlight.Platform;

/// <summary>The game's log, at three levels. Whoever shows or stores lines listens on <see cref="Written"/>.</summary>
public static class Log
{
    /// <summary>Raised for each line, on the thread that wrote it.</summary>
    public static event Action<LogLevel, string>? Written;

    /// <summary>Off: nothing is written at all.</summary>
    public static bool Enabled { get; set; } = true;

    /// <summary>Lines below it are left out, and their texts are not even made.</summary>
    public static LogLevel Least { get; set; } = LogLevel.Info;

    public static void Info(string text) => Write(LogLevel.Info, text);

    public static void Info(Note text) => Write(LogLevel.Info, text.ToString());

    public static void Warning(string text) => Write(LogLevel.Warning, text);

    public static void Warning(Note text) => Write(LogLevel.Warning, text.ToString());

    public static void Error(string text) => Write(LogLevel.Error, text);

    /// <summary>One line for a failure that the game survives: what was being done, and why it failed.</summary>
    public static void Error(string doing, Exception failure) => Error($"{doing}: {failure.GetType().Name}: {failure.Message}");

    private static bool Wants(LogLevel level) => Enabled && level >= Least;

    private static void Write(LogLevel level, string text)
    {
        if (Wants(level)) Written?.Invoke(level, text);
    }

    /// <summary>A text with values in it, which is only made when more than errors is wanted: a running fight notes much that nobody reads.</summary>
    [InterpolatedStringHandler]
    public ref struct Note
    {
        private DefaultInterpolatedStringHandler _text;

        public Note(int literalLength, int formattedCount, out bool isWanted)
        {
            isWanted = Wants(LogLevel.Warning);
            if (isWanted) _text = new(literalLength, formattedCount, CultureInfo.InvariantCulture);
        }

        public void AppendLiteral(string text) => _text.AppendLiteral(text);

        public void AppendFormatted<T>(T value) => _text.AppendFormatted(value);

        public void AppendFormatted<T>(T value, string? format) => _text.AppendFormatted(value, format);

        public override string ToString() => _text.ToStringAndClear();
    }
}
