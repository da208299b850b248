namespace Yearlight.Online.Sessions;

/// <summary>The log of all online code: it puts the side in front of each line.</summary>
public sealed class OLLogger(ServType servType)
{
    /// <summary>Lines for those who look for a fault; the start-up settings switch them on.</summary>
    public static bool logDebug { get; set; }

    /// <summary>Among them one for each message that is sent, with its length.</summary>
    public static bool logDebugBytes { get; set; } = true;

    public void Log(string msg) => Platform.Log.Info(Tagged(msg));

    public void LogDebug(DebugLine line)
    {
        if (logDebug) Log(" (Debug) " + line.Take());
    }

    public void LogSent(int bytes)
    {
        if (logDebugBytes) LogDebug($"SendByte : {bytes}");
    }

    public void LogWarning(string msg) => Platform.Log.Warning(Tagged(msg));

    public void LogError(string msg) => Platform.Log.Error(Tagged(msg));

    public void LogException(string msg, Exception e) => LogError($"{msg} \n {e.Message} \n {e.StackTrace}");

    public void LogException(Exception e) => LogError($"{e.Message} \n {e.StackTrace}");

    private string Tagged(string msg) => $"[{servType}] {msg}";
}
