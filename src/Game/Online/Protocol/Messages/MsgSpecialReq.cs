namespace Yearlight.Online.Protocol.Messages;

/// <summary>A player is about to watch a video, or has watched it.</summary>
public sealed class MsgSpecialReq : MsgBase
{
    public SpecialRequestType requestType;

    public override ProtocolIDEnum ProtocolID => ProtocolIDEnum.MsgSpecialReq;

    protected internal override void Fields(FieldCodec codec)
    {
        base.Fields(codec);
        codec.Value(ref requestType);
    }
}
