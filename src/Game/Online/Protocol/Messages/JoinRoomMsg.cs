using Yearlight.Online.Protocol.Records;

namespace Yearlight.Online.Protocol.Messages;

/// <summary>A player wants into a room. The host passes it on to everybody once it has let the player in.</summary>
public sealed class JoinRoomMsg : MsgBase
{
    public PlayerInfo? playerInfo;

    /// <summary>Which of a room server's rooms; a player's own host has only one.</summary>
    public int roomId;
    public string roomPass = "";

    public override ProtocolIDEnum ProtocolID => ProtocolIDEnum.JoinRoom;

    protected internal override void Fields(FieldCodec codec)
    {
        base.Fields(codec);
        codec.Json(ref playerInfo);
        codec.Value(ref roomId);
        codec.Text(ref roomPass);
    }
}
