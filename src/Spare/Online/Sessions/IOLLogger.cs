namespace Yearlight.Spare.Online.Sessions;

/// <summary>Another place for the lines of online play.</summary>
public interface IOLLogger
{
    void Log(string text);

    void LogWarning(string text);

    void LogError(string text);
}
