namespace Yearlight.Online.Sessions.Transport;

/// <summary>Why a connection failed.</summary>
public enum TransportError : byte
{
    /// <summary>Nobody knows the address's name.</summary>
    DnsResolve = 0,
    Refused = 1,

    /// <summary>Nothing was heard for too long.</summary>
    Timeout = 2,

    /// <summary>More was sent than the other side takes.</summary>
    Congestion = 3,

    /// <summary>The other side sent what no such connection sends.</summary>
    InvalidReceive = 4,
    InvalidSend = 5,

    /// <summary>The host has ended.</summary>
    ConnectionClosed = 6,
    Unexpected = 7,
}
