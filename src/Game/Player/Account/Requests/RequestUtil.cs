using System.Net.Http.Headers;
using System.Text;
using System.Text.Json;
using System.Text.RegularExpressions;

namespace Yearlight.Player.Account.Requests;

/// <summary>
/// Talks JSON with one service. The work is done beside the game's thread; answers arrive on it.
/// Secrets never reach the log.
/// </summary>
/// <param name="baseUrl">Without an address nothing is ever sent.</param>
public sealed partial class RequestUtil(string? baseUrl)
{
    private const string Authorization = "Authorization";

    private static readonly JsonSerializerOptions Format = new() { IncludeFields = true };

    private int activeRequestCount;
    private TaskCompletionSource _idle = new();
    private CancellationTokenSource _stop = new();

    public int TimeoutSeconds { get; init; } = 15;

    public bool HasAddress => baseUrl != null;

    public bool isRequesting => activeRequestCount > 0;

    /// <summary>A path of the service as an address.</summary>
    public Uri BuildUrl(string path) => new(new Uri(baseUrl!), path);

    public Task<RequestAnswer<T>> HttpGet<T>(string url, IReadOnlyDictionary<string, string>? headers = null) =>
        Send<T>(HttpMethod.Get, url, body: null, headers);

    /// <param name="needEncrypt">For bodies with a password.</param>
    public Task<RequestAnswer<T>> HttpPost<T>(string url, object body, IReadOnlyDictionary<string, string>? headers = null, bool needEncrypt = false)
    {
        string json = JsonSerializer.Serialize(body, Format);
        return Send<T>(HttpMethod.Post, url, needEncrypt ? AesEncryptHelper.Encrypt(json) : json, headers);
    }

    /// <summary>The same while the game ends and no frame follows: waits for the answer, but not longer than this. Whether it was a yes.</summary>
    public bool PostAndWait(string url, object body, IReadOnlyDictionary<string, string>? headers, TimeSpan atMost)
    {
        if (baseUrl == null) return false;
        HttpRequestMessage request = NewRequest(HttpMethod.Post, url, JsonSerializer.Serialize(body, Format), headers);
        Task<HttpReply> sending = Task.Run(() => HttpTransport.Send(request, atMost));
        return sending.Wait(atMost) && sending.Result.Error == null && ParseResponse<string>(sending.Result.Text).success;
    }

    /// <summary>Ends when no request runs.</summary>
    public async Task WhenIdle()
    {
        while (isRequesting) await _idle.Task;
    }

    /// <summary>Nobody waits for the service any more: what still runs ends without an answer.</summary>
    public void Abandon()
    {
        _stop.Cancel();
        _stop = new CancellationTokenSource();
    }

    /// <summary>The result of an envelope, or the code and message of a refusal.</summary>
    public static RequestAnswer<T> ParseResponse<T>(string text)
    {
        RequestResultDto<T>? envelope;
        try
        {
            envelope = JsonSerializer.Deserialize<RequestResultDto<T>>(text, Format);
        }
        catch (Exception failure)
        {
            Log.Error("[RequestUtil] JSON parse error: " + failure.Message);
            return RequestAnswer<T>.Unreadable;
        }
        if (envelope == null) return RequestAnswer<T>.Unreadable;
        if (envelope.success) return RequestAnswer<T>.Of(envelope.result);
        Log.Error($"[RequestUtil] Server error {envelope.code}: {envelope.message}");
        return RequestAnswer<T>.Failed(envelope.code, envelope.message);
    }

    /// <summary>The count falls before the caller hears the answer, so that he may ask for the next thing at once.</summary>
    private async Task<RequestAnswer<T>> Send<T>(HttpMethod method, string path, string? body, IReadOnlyDictionary<string, string>? headers)
    {
        if (baseUrl == null) return RequestAnswer<T>.Failed(0, "cannot connect: no game service is set");
        if (activeRequestCount++ == 0) _idle = new TaskCompletionSource();
        try
        {
            CancellationToken stop = _stop.Token;
            return await Task.Run(() => Ask<T>(method, path, body, headers, stop));
        }
        finally
        {
            if (--activeRequestCount == 0) _idle.SetResult();
        }
    }

    private async Task<RequestAnswer<T>> Ask<T>(
        HttpMethod method, string path, string? body, IReadOnlyDictionary<string, string>? headers, CancellationToken stop)
    {
        HttpRequestMessage request = NewRequest(method, path, body, headers);
        Log.Info($"[RequestUtil] {method} {request.RequestUri}");
        foreach ((string name, string value) in headers ?? new Dictionary<string, string>())
            Log.Info("[RequestUtil] Header: " + (name == Authorization ? name : $"{name}: {value}"));
        HttpReply reply = await HttpTransport.Send(request, TimeSpan.FromSeconds(TimeoutSeconds), stop);
        if (reply.Error != null)
        {
            Log.Error($"[RequestUtil] {method} Request Failed: {reply.Error}");
            return RequestAnswer<T>.Failed(reply.Status, reply.Status == 0 ? reply.Error : null);      // a status says enough, and in every language
        }
        Log.Info($"[RequestUtil] {method} response: {Token().Replace(reply.Text, "$1\"…\"")}");
        return ParseResponse<T>(reply.Text);
    }

    private HttpRequestMessage NewRequest(HttpMethod method, string path, string? body, IReadOnlyDictionary<string, string>? headers)
    {
        HttpRequestMessage request = new(method, BuildUrl(path));
        if (body != null)
        {
            request.Content = new ByteArrayContent(Encoding.UTF8.GetBytes(body));
            request.Content.Headers.ContentType = new MediaTypeHeaderValue("application/json");
        }
        foreach ((string name, string value) in headers ?? new Dictionary<string, string>()) request.Headers.TryAddWithoutValidation(name, value);
        return request;
    }

    [GeneratedRegex("""("token"\s*:\s*)"(?:[^"\\]|\\.)*"?""", RegexOptions.IgnoreCase)]
    private static partial Regex Token();
}
