using Yearlight.Online.Sessions;

namespace Yearlight.Spare.Online.Sessions;

/// <summary>Gives each line of online play to a second log as well, until it is disposed.</summary>
public sealed class CustomLogger : IDisposable
{
    private static readonly string[] Tags = [.. Enum.GetNames<ServType>().Select(static side => $"[{side}] ")];

    private readonly IOLLogger _sink;

    public CustomLogger(IOLLogger sink)
    {
        _sink = sink;
        Log.Written += Pass;
    }

    public void Dispose() => Log.Written -= Pass;

    private void Pass(LogLevel level, string text)
    {
        if (!Array.Exists(Tags, tag => text.StartsWith(tag, StringComparison.Ordinal))) return;
        if (level == LogLevel.Error) _sink.LogError(text);
        else if (level == LogLevel.Warning) _sink.LogWarning(text);
        else _sink.Log(text);
    }
}
