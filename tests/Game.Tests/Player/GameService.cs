using System.Net;
using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;
using Yearlight.Fixtures;
using Yearlight.Player.Account.Requests;

namespace Yearlight.Player;

/// <summary>A small game service on this machine: accounts, their saves, and a list of what it was asked.</summary>
public sealed class GameService : IDisposable
{
    private const string Token = "key-of-ann";

    private readonly HttpListener _listener = new();
    private readonly List<string> _asked = [];

    public GameService()
    {
        Address = $"http://127.0.0.1:{FreePort.Tcp()}/";
        _listener.Prefixes.Add(Address);
        _listener.Start();
        _ = Listen();
    }

    public string Address { get; }

    /// <summary>The paths so far; others may come while somebody reads them.</summary>
    public List<string> Asked
    {
        get
        {
            lock (_asked) return [.. _asked];
        }
    }

    /// <summary>The account's save, as it came.</summary>
    public string Save { get; set; } = "";

    /// <summary>The next answers, by path: a status, or an envelope's code.</summary>
    public Dictionary<string, int> Refusals { get; } = [];

    /// <summary>What answers in the service's place, by path, as the login page of a hotspot does: its type and its body.</summary>
    public Dictionary<string, (string Type, string Body)> Pages { get; } = [];

    /// <summary>Answers wait for it.</summary>
    public Task Gate { get; set; } = Task.CompletedTask;

    public string Password { get; set; } = "p-1";

    public void Dispose() => _listener.Close();

    private async Task Listen()
    {
        while (_listener.IsListening)
        {
            try
            {
                _ = Answer(await _listener.GetContextAsync().ConfigureAwait(false));
            }
            catch (Exception) when (!_listener.IsListening)
            {
                return;
            }
        }
    }

    private async Task Answer(HttpListenerContext call)
    {
        string path = call.Request.Url!.PathAndQuery;
        lock (_asked) _asked.Add(path);
        string body = await new StreamReader(call.Request.InputStream, Encoding.UTF8).ReadToEndAsync().ConfigureAwait(false);
        await Gate.ConfigureAwait(false);
        if (Pages.TryGetValue(path, out (string Type, string Body) page))
        {
            call.Response.ContentType = page.Type;
            await call.Response.OutputStream.WriteAsync(Encoding.UTF8.GetBytes(page.Body)).ConfigureAwait(false);
            call.Response.Close();
            return;
        }
        bool isEntrance = path is "/login" or "/register";
        if (!isEntrance && call.Request.Headers["Authorization"] != Token) call.Response.StatusCode = 401;
        else if (Refusals.Remove(path, out int refusal) && refusal is >= 400 and < 600) call.Response.StatusCode = refusal;
        else await Write(call, refusal > 0 ? Refuse(refusal, "refused") : Reply(path, isEntrance ? AesEncryptHelper.Decrypt(body) : body)).ConfigureAwait(false);
        call.Response.Close();
    }

    private object Reply(string path, string body)
    {
        JsonNode? asked = body.Length > 0 ? JsonNode.Parse(body) : null;
        switch (path)
        {
            case "/login" when (string?)asked!["account"] != "Ann": return Refuse(1001, "账号不存在");
            case "/login" when (string?)asked!["password"] != Password: return Refuse(1002, "密码错误");
            case "/login" or "/register": return Accept(new { token = Token, userId = "1", account = "Ann", nickname = "安", saveData = Save });
            case "/user/selfInfo": return Accept(new { account = "Ann", nickname = "安", saveData = Save });
            case "/save/save" or "/save/syncLocalSave":
                Save = (string)asked!["data"]!;
                return Accept(null);
            case "/save/load": return Accept(Save);
            case "/api/server/list?olVersion=V1.10": return Accept(new[] { new { serverName = "灯塔", serverIp = "127.0.0.1", serverPort = 7777, serverCode = "L7" } });
            case "/api/server/L7/rooms":
                return Accept(new[] { new { roomId = 5, roomName = "慢慢练", roomPass = "*", gameMode = 2, playerCount = 1, updateTime = "2026-01-01 12:00:00", playerList = new[] { new { name = "阿汐", gameVersion = "V1.3" } } } });
            case string redeem when redeem.StartsWith("/api/activity/getRedeem?redeemCode=a%26b&", StringComparison.Ordinal):
                return Accept(new { id = "r1", rewardType = "4", rewardValue = "300" });
            default: return Accept(null);
        }
    }

    private static object Accept(object? result) => new { success = true, code = 0, message = "", result, timestamp = 1L };

    private static object Refuse(int code, string message) => new { success = false, code, message };

    private static async Task Write(HttpListenerContext call, object envelope) =>
        await call.Response.OutputStream.WriteAsync(JsonSerializer.SerializeToUtf8Bytes(envelope)).ConfigureAwait(false);
}
