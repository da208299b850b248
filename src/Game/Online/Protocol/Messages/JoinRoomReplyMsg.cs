namespace Yearlight.Online.Protocol.Messages;

/// <summary>The answer to <see cref="JoinRoomMsg"/>; the text says why not.</summary>
public sealed class JoinRoomReplyMsg : BaseStringMsg
{
    public bool succ;

    public override ProtocolIDEnum ProtocolID => ProtocolIDEnum.JoinRoomReply;

    protected internal override void Fields(FieldCodec codec)
    {
        base.Fields(codec);
        codec.Flag(ref succ);
    }
}
