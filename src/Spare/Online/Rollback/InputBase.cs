using Yearlight.Online.Lockstep;

namespace Yearlight.Spare.Online.Rollback;

/// <summary>A player's keys in one frame.</summary>
public class InputBase
{
    public uint inputFrame { get; set; }

    /// <summary>The host has said so; else it is assumed.</summary>
    public bool isAuthInput { get; set; } = true;

    public short keyDown { get; set; }

    /// <summary>Milliseconds since the round began.</summary>
    public long frameStartTime => (long)inputFrame * ServerGameLogic.LOGIC_FRAME_TIME;
}
