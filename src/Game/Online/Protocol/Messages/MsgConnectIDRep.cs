namespace Yearlight.Online.Protocol.Messages;

/// <summary>The host has registered a client: the header names its connection, <see cref="AssignedUserID"/> its number in the room.</summary>
public sealed class MsgConnectIDRep : MsgBase
{
    public byte AssignedUserID;

    public override ProtocolIDEnum ProtocolID => ProtocolIDEnum.MsgConnectIDRep;

    protected internal override void Fields(FieldCodec codec)
    {
        base.Fields(codec);
        codec.Value(ref AssignedUserID);
    }
}
