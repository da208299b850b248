namespace Yearlight.Platform;

public enum LogLevel
{
    Info,
    Warning,
    Error,
}
