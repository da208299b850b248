namespace Yearlight.Online.Protocol.Messages;

/// <summary>A client asks for frames that it never got, both ends included.</summary>
public sealed class MsgLostFrameReq : MsgTinyBase
{
    public uint fromFrameId;
    public uint toFrameId;

    public override ProtocolIDEnum ProtocolID => ProtocolIDEnum.MsgLostFrameReq;

    protected internal override void Fields(FieldCodec codec)
    {
        base.Fields(codec);
        codec.Value(ref fromFrameId);
        codec.Value(ref toFrameId);
    }
}
