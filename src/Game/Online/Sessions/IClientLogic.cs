namespace Yearlight.Online.Sessions;

/// <summary>A part of what a player's side does beyond keeping its connection.</summary>
public interface IClientLogic
{
    void Init();

    /// <summary>Registered with a host for the first time; coming back after a loss is not told.</summary>
    void OnConnected();

    /// <summary>The session is lost for good, or was ended.</summary>
    void OnDisconnected();

    /// <summary>Once a display frame.</summary>
    void OnUpdate();
}
