namespace Yearlight.Online.Rooms;

/// <summary>What a player in a room may still change.</summary>
public enum StatusLock : byte
{
    NONE = 0,

    /// <summary>This machine's player is ready.</summary>
    READY = 1,

    /// <summary>The host has started the game.</summary>
    START = 2,
}
