namespace Yearlight.Online.Protocol.Messages;

/// <summary>A frequent message that names its sender by one byte. The sender's session fills it; the host replaces it by what it knows.</summary>
public abstract class MsgTinyBase : BaseProtocol
{
    public byte UserID;

    protected internal override void Fields(FieldCodec codec) => codec.Value(ref UserID);
}
