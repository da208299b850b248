namespace Yearlight.Online.Protocol.Messages;

/// <summary>The host's player renames the room.</summary>
public sealed class MsgRoomName : MsgBase
{
    public string roomName = "";
    public string roomPass = "";

    public override ProtocolIDEnum ProtocolID => ProtocolIDEnum.MsgRoomName;

    protected internal override void Fields(FieldCodec codec)
    {
        base.Fields(codec);
        codec.Text(ref roomName);
        codec.Text(ref roomPass);
    }
}
