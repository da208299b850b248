namespace Yearlight.Online.Sessions;

/// <summary>What happens to a player's session.</summary>
public enum ClientNetEventType
{
    /// <summary>The host answers; registering follows.</summary>
    CONNECTED = 0,
    CONNECT_FAIL = 1,

    /// <summary>The session is lost for good.</summary>
    DIS_CONNECT = 2,

    /// <summary>Comes with the <see cref="Transport.TransportError"/>.</summary>
    CONNECT_ERROR = 3,

    /// <summary>Registered: the player has its number.</summary>
    CLIENT_INITED = 4,
    RE_CONNECTED = 5,

    /// <summary>Registered again after a loss, under the same number.</summary>
    CLIENT_RE_CONN_INITED = 6,
}

public delegate void ClientNetHandler(ClientNetEventType type, object? param);
