using Yearlight.Online.Protocol.Records;

namespace Yearlight.Online.Protocol.Messages;

/// <summary>A player's card has changed, for example after a fight.</summary>
public sealed class MsgPlayerInfo : MsgBase
{
    public PlayerInfo? playerInfo;

    public override ProtocolIDEnum ProtocolID => ProtocolIDEnum.MsgPlayerInfo;

    protected internal override void Fields(FieldCodec codec)
    {
        base.Fields(codec);
        codec.Json(ref playerInfo);
    }
}
