using Yearlight.Online.Protocol.Records;

namespace Yearlight.Spare.Online.Rooms;

/// <summary>What a player in a room is doing.</summary>
public sealed class RoomPlayerStatusDto
{
    public PlayerActionStatus actionStatus = PlayerActionStatus.NORMAL;
    public bool isAds;
    public bool isReady;
}
