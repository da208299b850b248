namespace Yearlight.Online.Sessions.Transport;

/// <summary>How a message travels.</summary>
public enum Channels
{
    /// <summary>Whole, once and in order; all messages of the game.</summary>
    Reliable = 0,

    /// <summary>In one datagram, which may be lost, doubled or overtaken.</summary>
    Unreliable = 1,
}
