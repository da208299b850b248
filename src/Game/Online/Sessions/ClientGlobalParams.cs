using Yearlight.Online.Protocol.Messages;

namespace Yearlight.Online.Sessions;

/// <summary>Who this player is to its host. It outlives a session, so that the player can claim its place again.</summary>
public sealed class ClientGlobalParams
{
    public int ConnId { get; set; }

    /// <summary>The player's number in the room; 0 before the first registration.</summary>
    public byte UserId { get; set; }

    /// <summary>What the host has granted and the player has not ended yet.</summary>
    public SpecialRequestType curSpecialType { get; set; }
}
