namespace Yearlight.Online.Sessions;

/// <summary>Where a player's session stands.</summary>
public enum ConnectStatus
{
    UnConnect = 0,
    RegisterIng = 2,
    ReConnectIng = 3,
    ReRegisterIng = 4,
    Connected = 5,
}
