namespace Yearlight.Online.Protocol.Messages;

/// <summary>The host answers a <see cref="MsgSpecialReq"/>.</summary>
public sealed class MsgSpecialNtf : MsgBase
{
    public SpecialRequestType requestType;
    public bool success;

    public override ProtocolIDEnum ProtocolID => ProtocolIDEnum.MsgSpecialNtf;

    protected internal override void Fields(FieldCodec codec)
    {
        base.Fields(codec);
        codec.Value(ref requestType);
        codec.Flag(ref success);
    }
}
