using System.Text.Json;
using Yearlight.Online.Protocol.Records;

namespace Yearlight.Online.Hall;

/// <summary>A room of a room server, as the game service lists it.</summary>
public sealed class WANRoomDto
{
    public int roomId { get; set; }

    public StatusGameMode gameMode { get; set; }

    public string? roomName { get; set => field = value == null ? null : ShownName.Of(value); }

    /// <summary>Says only whether the room asks for a password.</summary>
    public string? roomPass { get; set; }

    public int playerCount { get; set; }

    public int limitPlayerCount { get; set; } = 2;

    /// <summary>The room's owner comes first.</summary>
    public List<PlayerInfo?>? playerList { get; set; }

    public byte startState { get; set; }

    /// <summary>In whatever form the service writes it.</summary>
    public JsonElement updateTime { get; set; }

    public string? gameVersion => Owner?.gameVersion;

    public PlayerInfo? Owner => playerList is [{ } owner, ..] ? owner : null;

    public bool NeedsPass => !string.IsNullOrEmpty(roomPass);

    public bool IsFull => playerCount >= limitPlayerCount;
}
