namespace Yearlight.Online.Protocol.Messages;

/// <summary>A player leaves the room of its own will.</summary>
public sealed class ExitRoomReqMsg : BaseProtocol
{
    public byte exitType;

    public override ProtocolIDEnum ProtocolID => ProtocolIDEnum.ExitRoomReq;

    protected internal override void Fields(FieldCodec codec) => codec.Value(ref exitType);
}
