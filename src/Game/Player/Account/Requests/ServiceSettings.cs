using System.Text.Json;
using Yearlight.Player.Saves;

namespace Yearlight.Player.Account.Requests;

/// <summary>
/// Where the game may connect to: the file service.json in the player's data folder. It is the player's to write;
/// without it, nothing ever leaves the machine.
/// </summary>
public sealed class ServiceSettings
{
    public const string FileName = "service.json";

    /// <summary>Names the server in the environment, before the file.</summary>
    public const string ServerVariable = "YEARLIGHT_SERVER";

    private const int Port = 18061;

    private static readonly JsonSerializerOptions Format = new() { ReadCommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true };

    /// <summary>The settings of the running game's data folder.</summary>
    public static ServiceSettings Current => Read(SaveUtil.Folder.File(FileName));

    /// <summary>Name of the machine that keeps the accounts, or a whole address.</summary>
    public string server { get; set; } = "";

    /// <summary>Web pages that the main menu opens.</summary>
    public string moreGames { get; set; } = "";
    public string feedback { get; set; } = "";

    /// <summary>The game service's address; nothing when the player has set no server.</summary>
    public string? Address
    {
        get
        {
            string name = Environment.GetEnvironmentVariable(ServerVariable) is { Length: > 0 } own ? own : server;
            if (name.Length == 0) return null;
            if (name.Contains("://") ? WebUtil.IsPage(name) : Uri.CheckHostName(name) != UriHostNameType.Unknown)
                return name.Contains("://") ? name : new UriBuilder(Uri.UriSchemeHttp, name, Port).ToString();
            Log.Error($"\"{name}\" is no server. Write its name, or its whole address that begins with http.");
            return null;
        }
    }

    private static ServiceSettings Read(string path)
    {
        if (!File.Exists(path)) return new ServiceSettings();
        try
        {
            return JsonSerializer.Deserialize<ServiceSettings>(File.ReadAllText(path), Format) ?? new ServiceSettings();
        }
        catch (Exception failure) when (failure is JsonException or IOException or UnauthorizedAccessException)
        {
            Log.Error($"{path} cannot be read, so the game stays offline: {failure.Message}");
            return new ServiceSettings();
        }
    }
}
