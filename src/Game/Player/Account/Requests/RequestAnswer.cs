using System.Net;

namespace Yearlight.Player.Account.Requests;

/// <summary>What came of a request.</summary>
/// <param name="code">What failed: the HTTP status, 0 when no answer came, -1 when it could not be read, else the service's own code.</param>
/// <param name="message">What to tell the player; nothing when there is nothing to tell.</param>
public readonly record struct RequestAnswer<T>(bool success, T? result, int code, string? message)
{
    public bool IsLoginExpired => code == (int)HttpStatusCode.Unauthorized;

    /// <summary>No word about the account: no network, the page of a hotspot, a service that is out of order.</summary>
    public bool IsFromElsewhere => !success && code is 0 or -1 or (>= 500 and <= 599);

    public static RequestAnswer<T> Of(T? result) => new(true, result, 0, null);

    /// <summary>What came was no answer of the game service, as the page of a hotspot that wants a login.</summary>
    public static RequestAnswer<T> Unreadable => Failed(-1, null);

    public static RequestAnswer<T> Failed(int code, string? message) => new(false, default, code, message);
}
