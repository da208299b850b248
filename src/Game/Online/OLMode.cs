namespace Yearlight.Online;

/// <summary>Where the rooms are.</summary>
public enum OLMode
{
    /// <summary>On the players' own machines, in the local network.</summary>
    LAN = 0,

    /// <summary>On a server.</summary>
    WAN = 1,
}
