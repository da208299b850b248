namespace Yearlight.Online.Protocol.Records;

/// <summary>A room as players who search for one see it.</summary>
public sealed class RoomInfo
{
    public int uuid { get; set; }
    public StatusGameMode gameMode { get; set; }
    public int playerNum { get; set; }
    public int maxPlayerNum { get; set; }
    public string roomName { get; set => field = ShownName.Of(value); } = "";
}
