namespace Yearlight.Online.Protocol.Messages;

/// <summary>The answer to <see cref="CreateRoomMsg"/>; the text says why not.</summary>
public sealed class CreateRoomReplyMsg : BaseStringMsg
{
    public bool succ;

    public override ProtocolIDEnum ProtocolID => ProtocolIDEnum.CreateRoomReply;

    protected internal override void Fields(FieldCodec codec)
    {
        base.Fields(codec);
        codec.Flag(ref succ);
    }
}
