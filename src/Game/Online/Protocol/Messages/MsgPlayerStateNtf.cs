namespace Yearlight.Online.Protocol.Messages;

/// <summary>A player's time stamp. Room servers may send it; this game only knows how it looks.</summary>
public sealed class MsgPlayerStateNtf : MsgTinyBase
{
    public uint serverTime;

    public override ProtocolIDEnum ProtocolID => ProtocolIDEnum.MsgPlayerStateNtf;

    protected internal override void Fields(FieldCodec codec)
    {
        base.Fields(codec);
        codec.Value(ref serverTime);
    }
}
