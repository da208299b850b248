namespace Yearlight.Online.Protocol.Records;

/// <summary>The room's form of fight.</summary>
public enum StatusGameMode : byte
{
    TEAM = 1,
    SINGLE = 2,
}
