namespace Yearlight.Online.Protocol.Messages;

/// <summary>The host tells the others that a player has left.</summary>
public sealed class ExitRoomMsg : MsgBase
{
    public byte ExitUserId;

    public override ProtocolIDEnum ProtocolID => ProtocolIDEnum.ExitRoom;

    protected internal override void Fields(FieldCodec codec)
    {
        base.Fields(codec);
        codec.Value(ref ExitUserId);
    }
}
