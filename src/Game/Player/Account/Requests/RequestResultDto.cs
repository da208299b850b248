namespace Yearlight.Player.Account.Requests;

/// <summary>The envelope of every answer of the game service.</summary>
public sealed class RequestResultDto<T>
{
    public bool success { get; set; }
    public int code { get; set; }
    public string? message { get; set; }
    public T? result { get; set; }
    public long timestamp { get; set; }
}
