namespace Yearlight.Online.Sessions;

/// <summary>What happens in a host's life.</summary>
public enum ServEventType
{
    START = 0,
    STOP = 1,

    /// <summary>Comes with the <see cref="Transport.TransportError"/>, or with the text of what failed when the host was started.</summary>
    ERROR = 2,
    CLIENT_CONNECTED = 3,

    /// <summary>A player is gone for good; comes with a <see cref="ServEventCommParam"/>.</summary>
    CLIENT_DISCONNECT = 4,
    CLIENT_RE_CONNECTED = 5,
}

public delegate void ServerHandler(ServEventType type, object? param);
