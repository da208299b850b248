namespace Yearlight.Online.Sessions;

/// <summary>Which side of online play a log line comes from.</summary>
public enum ServType
{
    SERVER = 0,
    CLIENT = 1,
}
