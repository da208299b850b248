using System.Globalization;
using Yearlight.Platform.Storage;

namespace Yearlight.Spare.Modules;

/// <summary>Lines in the log that say who wrote them. On request they also go into a file, one for each run of the program.</summary>
public static class Debugger
{
    private static readonly Lock Gate = new();
    private static readonly string BesideProgram = Path.Combine(AppContext.BaseDirectory, "DebuggerLog");

    /// <summary>Begins each line with the time of day.</summary>
    public static bool EnableTime { get; set; }

    /// <summary>Adds each line to the file.</summary>
    public static bool EnableSave { get; set; }

    /// <summary>Adds to every line of the file where it was written; errors always say so.</summary>
    public static bool EnableStack { get; set; }

    /// <summary>Names tag and method.</summary>
    public static bool EnablePrefix { get; set; }

    /// <summary>Through the game's log, where there is one; else to the console.</summary>
    public static bool UseOrvoEngine { get; set; } = true;

    /// <summary>Empty until the first line goes to the usual place, among the player's data.</summary>
    public static string LogFileDir { get; set; } = "";

    /// <summary>Named after the first line's moment.</summary>
    public static string LogFileName { get; private set; } = "";

    public static string Prefix { get; set; } = "> ";

    /// <summary>For programs without the game's log: their files lie beside them.</summary>
    public static void Init()
    {
        if (!UseOrvoEngine) LogFileDir = BesideProgram;
    }

    public static string GetLogText(string tag, string methodName, string message)
    {
        string time = EnableTime ? DateTime.Now.ToString("HH:mm:ss.fff", CultureInfo.InvariantCulture) + "     " : "";
        return EnablePrefix ? $"{Prefix}{time}{tag}::{methodName}() {message}" : time + message;
    }

    public static void Log(string tag, string methodName, string message, params object?[] args)
    {
        string text = GetLogText(tag, methodName, Fill(message, args));
        Tell(Platform.Log.Info, text);
        LogToFile("[I]" + text, withStack: false);
    }

    public static void LogWarning(string tag, string methodName, string message, params object?[] args)
    {
        string text = GetLogText(tag, methodName, Fill(message, args));
        Tell(Platform.Log.Warning, Prefix + text);
        LogToFile("[W]" + text, withStack: false);
    }

    public static void LogError(string tag, string methodName, string message, params object?[] args)
    {
        string text = GetLogText(tag, methodName, Fill(message, args));
        Tell(Platform.Log.Error, Prefix + text);
        LogToFile("[E]" + text, withStack: true);
    }

    /// <summary>Adds a line to the file, while lines are saved.</summary>
    public static void LogToFile(string line, bool withStack)
    {
        if (!EnableSave) return;
        lock (Gate)
        {
            if (CheckLogFileDir() is not { Length: > 0 } folder) return;
            if (LogFileName.Length == 0) LogFileName = GenLogFileName();
            if (withStack || EnableStack) line += Environment.NewLine + Environment.StackTrace;
            try
            {
                File.AppendAllText(Path.Combine(folder, LogFileName), line + Environment.NewLine);
            }
            catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
            {
                Platform.Log.Error("Debugger::LogToFile() " + failure.Message);
            }
        }
    }

    /// <summary>Named after the moment.</summary>
    public static string GenLogFileName() => DateTime.Now.ToString("yyyy_MM_dd'T'HH_mm_ss'.log'", CultureInfo.InvariantCulture);

    /// <summary>The folder of the file, made if need be; empty when that fails.</summary>
    public static string CheckLogFileDir()
    {
        if (LogFileDir.Length == 0) LogFileDir = UseOrvoEngine ? Path.Combine(DataFolder.OfPlayer().Path, "Log") : BesideProgram;
        try
        {
            Directory.CreateDirectory(LogFileDir);
            return LogFileDir;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Platform.Log.Error("Debugger::CheckLogFileDir() " + failure.Message);
            return "";
        }
    }

    /// <summary>Puts values into the places "{0}", "{1}" … of a text; without values it is left alone.</summary>
    private static string Fill(string message, object?[] args) => args.Length == 0 ? message : string.Format(CultureInfo.InvariantCulture, message, args);

    private static void Tell(Action<string> log, string text)
    {
        if (UseOrvoEngine) log(text);
        else Console.WriteLine(text);
    }
}
