using System.Net.Sockets;
using System.Text;

namespace Yearlight.Player.Account.Requests;

/// <summary>
/// The game's one way into the web. It never fails its caller: whatever a service, a broken line or the login page of a hotspot does,
/// ends in a reply, which says in the same few words on every system what went wrong.
/// </summary>
public static class HttpTransport
{
    /// <summary>Bytes. The longest answer that the game waits for, a saved profile, is a thousandth of it.</summary>
    private const int LongestText = 16 << 20;

    private static readonly HttpClient Client = new() { Timeout = Timeout.InfiniteTimeSpan };

    /// <summary>Asks for a text. A refusal's body is not read.</summary>
    /// <param name="limit">For the whole request; none waits as long as it takes.</param>
    public static Task<HttpReply> Send(HttpRequestMessage request, TimeSpan? limit = null, CancellationToken stop = default) => Send(request, limit, ReadText, stop);

    /// <summary>Writes what is at an address into a file. Without a whole answer, what the file holds is of no use.</summary>
    public static Task<HttpReply> Fetch(string url, string path, TimeSpan limit, CancellationToken stop) =>
        Send(new HttpRequestMessage(HttpMethod.Get, url), limit, (content, inTime) => Write(content, path, inTime), stop);

    private static async Task<HttpReply> Send(HttpRequestMessage request, TimeSpan? limit, Func<HttpContent, CancellationToken, Task<string>> read, CancellationToken stop)
    {
        using HttpRequestMessage sent = request;
        using var timeout = CancellationTokenSource.CreateLinkedTokenSource(stop);
        timeout.CancelAfter(limit ?? Timeout.InfiniteTimeSpan);
        try
        {
            using HttpResponseMessage answer = await Client.SendAsync(sent, HttpCompletionOption.ResponseHeadersRead, timeout.Token).ConfigureAwait(false);
            int status = (int)answer.StatusCode;
            if (status >= 400) return new HttpReply(status, "", $"HTTP/1.1 {status} {answer.ReasonPhrase}");
            return new HttpReply(status, await read(answer.Content, timeout.Token).ConfigureAwait(false));
        }
        catch (OperationCanceledException)
        {
            return new HttpReply(0, "", "Request timeout");
        }
        catch (Exception failure)
        {
            return new HttpReply(0, "", Describe(failure));
        }
    }

    /// <summary>As UTF-8, whatever the answer says that it is: a service that writes anything else is not the game's.</summary>
    private static async Task<string> ReadText(HttpContent content, CancellationToken stop)
    {
        await content.LoadIntoBufferAsync(LongestText, stop).ConfigureAwait(false);
        using var text = new StreamReader(await content.ReadAsStreamAsync(stop).ConfigureAwait(false), Encoding.UTF8);
        return await text.ReadToEndAsync(stop).ConfigureAwait(false);
    }

    private static async Task<string> Write(HttpContent content, string path, CancellationToken stop)
    {
        await using FileStream file = File.Create(path);
        await content.CopyToAsync(file, stop).ConfigureAwait(false);
        return "";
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
