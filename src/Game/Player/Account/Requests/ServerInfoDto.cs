namespace Yearlight.Player.Account.Requests;

/// <summary>A server for online rooms.</summary>
public sealed class ServerInfoDto
{
    public string? serverName { get; set; }
    public string? serverIp { get; set; }
    public int serverPort { get; set; }
    public int maxClient { get; set; }
    public int maxRoom { get; set; }
    public int sort { get; set; }
    public string? serverCode { get; set; }
    public string? serverInfo { get; set; }
}
