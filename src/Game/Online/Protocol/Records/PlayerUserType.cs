namespace Yearlight.Online.Protocol.Records;

/// <summary>What a player is in its room.</summary>
public enum PlayerUserType : byte
{
    HOST = 1,
    CLIENT = 2,
    VIEWER = 3,
}
