using Yearlight.Platform;

namespace Yearlight.Desktop.Lifetime;

/// <summary>What the terminal shows of the game's log.</summary>
internal static class TerminalLog
{
    /// <param name="showAll">For whoever works on the game. A player reads what went wrong, without the way there through the code.</param>
    public static void Open(bool showAll)
    {
        if (!showAll) Log.Least = LogLevel.Error;
        Log.Written += (level, text) => (level == LogLevel.Error ? Console.Error : Console.Out).WriteLine(showAll ? text : FirstLine(text));
    }

    private static string FirstLine(string text) => text.Split('\n', 2)[0].TrimEnd();
}
