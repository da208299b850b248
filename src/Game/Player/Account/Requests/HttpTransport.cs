using System.Net.Sockets;

namespace Yearlight.Player.Account.Requests;

/// <summary>Sends requests and says in the same few words on every system why one failed.</summary>
public static class HttpTransport
{
    private static readonly HttpClient Client = new() { Timeout = Timeout.InfiniteTimeSpan };

    /// <summary>Never fails; a refusal's body is not read.</summary>
    /// <param name="limit">For the whole request; none waits as long as it takes.</param>
    public static async Task<HttpReply> Send(HttpRequestMessage request, TimeSpan? limit = null)
    {
        using HttpRequestMessage sent = request;
        using var timeout = new CancellationTokenSource(limit ?? Timeout.InfiniteTimeSpan);
        try
        {
            using HttpResponseMessage answer = await Client.SendAsync(sent, HttpCompletionOption.ResponseHeadersRead, timeout.Token).ConfigureAwait(false);
            int status = (int)answer.StatusCode;
            if (status >= 400) return new HttpReply(status, "", $"HTTP/1.1 {status} {answer.ReasonPhrase}");
            return new HttpReply(status, await answer.Content.ReadAsStringAsync(timeout.Token).ConfigureAwait(false));
        }
        catch (OperationCanceledException)
        {
            return new HttpReply(0, "", "Request timeout");
        }
        catch (Exception failure) when (failure is HttpRequestException or IOException)
        {
            return new HttpReply(0, "", Describe(failure));
        }
    }

    private static string Describe(Exception failure) => failure.GetBaseException() switch
    {
        SocketException { SocketErrorCode: SocketError.HostNotFound or SocketError.NoData or SocketError.TryAgain } => "unknown host",
        SocketException { SocketErrorCode: SocketError.ConnectionRefused } => "connection refused",
        SocketException { SocketErrorCode: SocketError.ConnectionReset or SocketError.ConnectionAborted } => "connection reset",
        SocketException { SocketErrorCode: SocketError.TimedOut } => "timeout",
        SocketException => "cannot connect",
        HttpIOException { HttpRequestError: HttpRequestError.ResponseEnded } => "connection closed",
        { } other => other.Message,
    };
}
