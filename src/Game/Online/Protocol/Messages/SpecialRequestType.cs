namespace Yearlight.Online.Protocol.Messages;

/// <summary>Why a player may stay silent for a while.</summary>
public enum SpecialRequestType : byte
{
    DEFAULT = 0,
    WILL_SHOW_AD = 1,
    END_SHOW_AD = 2,
}
