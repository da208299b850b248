namespace Yearlight.Online.Protocol.Messages;

/// <summary>What a client wants to know of the host.</summary>
public enum RequestType : byte
{
    UNKNOW = 0,

    /// <summary>The state of the room.</summary>
    RoomStatus = 1,

    /// <summary>A sign of life, to measure the way.</summary>
    RoomTTL = 2,
}
