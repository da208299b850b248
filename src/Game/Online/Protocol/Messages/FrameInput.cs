namespace Yearlight.Online.Protocol.Messages;

/// <summary>The keys of all players in one logic frame.</summary>
public sealed class FrameInput
{
    /// <summary>Everybody holds what the frame before it in the same notice says; <see cref="inputDict"/> is empty then.</summary>
    public bool sameAsPrev;

    /// <summary>Key masks by user id. Who is missing holds nothing.</summary>
    public OrderedDictionary<byte, short> inputDict = [];
}
