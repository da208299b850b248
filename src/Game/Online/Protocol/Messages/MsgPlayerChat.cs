using Yearlight.Online.Protocol.Records;

namespace Yearlight.Online.Protocol.Messages;

/// <summary>A line of chat. The host passes it on to everybody, the sender included.</summary>
public sealed class MsgPlayerChat : BaseStringMsg
{
    public PlayerInfo? sender;

    public override ProtocolIDEnum ProtocolID => ProtocolIDEnum.MsgPlayerChat;

    protected internal override void Fields(FieldCodec codec)
    {
        base.Fields(codec);
        codec.Json(ref sender);
    }
}
