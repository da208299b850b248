using System.Net;
using Yearlight.Online.Protocol.Records;

namespace Yearlight.Online.Discovery;

/// <summary>A host answers: who it is and what its room is like. Two answers of the same host are equal.</summary>
public sealed class DiscoveryResponse : IEquatable<DiscoveryResponse>
{
    /// <summary>The host's address; the searcher puts in the one that the answer came from.</summary>
    public Uri? uri { get; set; }

    /// <summary>A number that the host has drawn for itself.</summary>
    public long serverId { get; set; }

    public byte userId { get; set; }

    /// <summary>Only players of the same version can fight.</summary>
    public string gameVersion { get; set => field = ShownName.Of(value); } = "";
    public string gameVersionLabel { get; set => field = ShownName.Of(value); } = "";
    public PlayerInfo? playerInfo { get; set; }
    public RoomInfo? roomInfo { get; set; }

    /// <summary>Where the answer came from; it doesn't travel.</summary>
    public IPEndPoint? EndPoint { get; set; }

    public bool Equals(DiscoveryResponse? other) => other != null && serverId == other.serverId;

    public override bool Equals(object? obj) => Equals(obj as DiscoveryResponse);

    public override int GetHashCode() => serverId.GetHashCode();

    internal static void Fields(DiscoveryCodec codec, DiscoveryResponse answer)
    {
        answer.uri = Uri.TryCreate(codec.Text(answer.uri?.ToString() ?? ""), UriKind.Absolute, out Uri? uri) ? uri : null;
        answer.serverId = codec.Long(answer.serverId);
        answer.userId = codec.Byte(answer.userId);
        answer.gameVersion = codec.Text(answer.gameVersion);
        answer.gameVersionLabel = codec.Text(answer.gameVersionLabel);
        answer.playerInfo = codec.Record(answer.playerInfo, Card);
        answer.roomInfo = codec.Record(answer.roomInfo, Room);
    }

    private static void Card(DiscoveryCodec codec, PlayerInfo card)
    {
        card.name = codec.Text(card.name);
        card.level = codec.Int(card.level);
        card.faceFighterId = codec.Text(card.faceFighterId);
        card.IsReady = codec.Flag(card.IsReady);
        card.gameVersion = codec.Text(card.gameVersion);
        card.gameVersionLabel = codec.Text(card.gameVersionLabel);
        card.gameVersionOL = codec.Text(card.gameVersionOL);
        card.deviceType = codec.Int(card.deviceType);
        card.inputType = codec.Int(card.inputType);
        card.connId = codec.Int(card.connId);
        card.userId = codec.Byte(card.userId);
        card.userType = (PlayerUserType)codec.Byte((byte)card.userType);
        card.isReady = codec.Flag(card.isReady);
        card.isAds = codec.Flag(card.isAds);
        card.actionStatus = (PlayerActionStatus)codec.Byte((byte)card.actionStatus);
        card.rtt = codec.Int(card.rtt);
    }

    private static void Room(DiscoveryCodec codec, RoomInfo room)
    {
        room.uuid = codec.Int(room.uuid);
        room.gameMode = (StatusGameMode)codec.Byte((byte)room.gameMode);
        room.playerNum = codec.Int(room.playerNum);
        room.maxPlayerNum = codec.Int(room.maxPlayerNum);
        room.roomName = codec.Text(room.roomName);
    }
}
