namespace Yearlight.Online.Protocol.Messages;

/// <summary>A message that says who sent it. The sender's session fills both numbers; the host replaces them by what it knows.</summary>
public abstract class MsgBase : BaseProtocol
{
    /// <summary>The sender's connection on the host.</summary>
    public int ConnID;

    /// <summary>The sender's number in the room, 1 to 254.</summary>
    public byte UserID;

    protected internal override void Fields(FieldCodec codec)
    {
        codec.Value(ref ConnID);
        codec.Value(ref UserID);
    }
}
