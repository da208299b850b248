using Yearlight.Online.Protocol.Records;

namespace Yearlight.Online.Protocol.Messages;

/// <summary>A player opens a room.</summary>
public sealed class CreateRoomMsg : MsgBase
{
    public string roomName = "";

    /// <summary>Empty: everybody may join.</summary>
    public string roomPass = "";
    public PlayerInfo? playerInfo;

    public override ProtocolIDEnum ProtocolID => ProtocolIDEnum.CreateRoom;

    protected internal override void Fields(FieldCodec codec)
    {
        base.Fields(codec);
        codec.Text(ref roomName);
        codec.Text(ref roomPass);
        codec.Json(ref playerInfo);
    }
}
