namespace Yearlight.Online.Protocol.Records;

/// <summary>Seconds of a round.</summary>
public enum StatusTimeMode : byte
{
    S60 = 1,
    S99 = 2,
}
