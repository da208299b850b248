namespace Yearlight.Online.Protocol.Records;

/// <summary>What a player is doing in its room.</summary>
public enum PlayerActionStatus : byte
{
    NORMAL = 1,
    SELECTING = 3,
}
