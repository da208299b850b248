namespace Yearlight.Online.Protocol.Messages;

/// <summary>A client asks the host for something.</summary>
public sealed class MsgRequest : MsgBase
{
    public RequestType requestType;

    public override ProtocolIDEnum ProtocolID => ProtocolIDEnum.MsgRequest;

    protected internal override void Fields(FieldCodec codec)
    {
        base.Fields(codec);
        codec.Value(ref requestType);
    }
}
