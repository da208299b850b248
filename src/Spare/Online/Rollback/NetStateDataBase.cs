using Yearlight.Online.Lockstep;

namespace Yearlight.Spare.Online.Rollback;

/// <summary>How an object that several machines know stands in one frame.</summary>
public class NetStateDataBase
{
    public int networkID { get; set; }

    public uint clientId { get; set; }

    public uint frame { get; set; }

    /// <summary>The host has said so; else it is assumed.</summary>
    public bool isAuthState { get; set; } = true;

    /// <summary>Milliseconds since the round began.</summary>
    public long frameStartTime => (long)frame * ServerGameLogic.LOGIC_FRAME_TIME;

    public NetStateDataBase BaseDeepCopy() => new() { networkID = networkID, clientId = clientId, frame = frame, isAuthState = isAuthState };
}
