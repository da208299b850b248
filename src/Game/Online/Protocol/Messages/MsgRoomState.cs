using Yearlight.Online.Protocol.Records;

namespace Yearlight.Online.Protocol.Messages;

/// <summary>What a player does in the room, or how the room stands. In every byte 0 means: not said.</summary>
public sealed class MsgRoomState : MsgBase
{
    /// <summary>1: the selections are taken as they are, even when empty.</summary>
    public byte syncMode;
    public StatusGameMode gameMode;
    public StatusHPMode hpMode;
    public StatusTimeMode timeMode;

    /// <summary>1 ready, 2 not ready.</summary>
    public byte readyState;

    /// <summary>1: the host starts the game.</summary>
    public byte startState;
    public PlayerActionStatus actionState;

    /// <summary>Every player of the room, when the host says so; else empty.</summary>
    public List<PlayerInfo> roomPlayerList = [];
    public RoomSelectDto? p1Select;
    public RoomSelectDto? p2Select;
    public string mapSelect = "";

    public override ProtocolIDEnum ProtocolID => ProtocolIDEnum.MsgRoomStatus;

    protected internal override void Fields(FieldCodec codec)
    {
        base.Fields(codec);
        codec.Value(ref syncMode);
        codec.Value(ref gameMode);
        codec.Value(ref hpMode);
        codec.Value(ref timeMode);
        codec.Value(ref readyState);
        codec.Value(ref startState);
        codec.Value(ref actionState);
        codec.JsonList(ref roomPlayerList);
        codec.Json(ref p1Select);
        codec.Json(ref p2Select);
        codec.Text(ref mapSelect);
        mapSelect = ShownName.Of(mapSelect);
    }
}
