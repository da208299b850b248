using Yearlight.Platform;

namespace Yearlight.Desktop.Lifetime;

/// <summary>What the terminal shows of the game's log.</summary>
internal sealed class TerminalLog(bool showsAll)
{
    /// <summary>Whoever sends nonsense over the network shall not fill the memory with kinds of errors.</summary>
    private const int MostKinds = 200;

    private readonly HashSet<string> _kinds = [];

    /// <param name="showAll">For whoever works on the game. A player reads what went wrong, once, without the way there through the code.</param>
    public static void Open(bool showAll)
    {
        if (!showAll) Log.Least = LogLevel.Error;
        TerminalLog log = new(showAll);
        Log.Written += (level, text) =>
        {
            if (log.LineOf(text) is { } line) (level == LogLevel.Error ? Console.Error : Console.Out).WriteLine(line);
        };
    }

    /// <summary>Nothing when the same went wrong before: other numbers do not make it another fault.</summary>
    internal string? LineOf(string text)
    {
        if (showsAll) return text;
        string line = text.Split('\n', 2)[0].TrimEnd(), kind = string.Concat(line.Where(static letter => !char.IsAsciiDigit(letter)));
        lock (_kinds) return _kinds.Count < MostKinds && _kinds.Add(kind) ? line : null;
    }
}
