namespace Yearlight.Online.Protocol.Records;

/// <summary>How much life the fighters have, in hundredths.</summary>
public enum StatusHPMode : byte
{
    P100 = 1,
    P200 = 2,
    P300 = 3,
}
