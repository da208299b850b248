using System.Text.Json;
using Yearlight.Engine.Settings;
using Yearlight.Player.Profile;
using Yearlight.Player.Saves;

namespace Yearlight.Spare.Web;

/// <summary>Saves in an edition that lives in a web page: the page keeps them, and hands them over when it has them.</summary>
public static class ATovoSaver
{
    private static readonly JsonSerializerOptions Format = new() { IncludeFields = true };

    public static ATovoSaveObj? loadedData { get; private set; }

    /// <summary>Whoever waits for what the page has kept.</summary>
    public static GameSaver.LoadSaveBack? Waiting { get; set; }

    public static void Load(GameSaver.LoadSaveBack callback)
    {
        if (loadedData != null) callback(true);
    }

    public static void Save(PlayerSaveVO value) => (loadedData ??= new ATovoSaveObj()).player = value;

    public static void Save(GameSettingModel value) => (loadedData ??= new ATovoSaveObj()).setting = value;

    /// <summary>This page takes what was saved by itself.</summary>
    public static void doSave() { }

    /// <summary>This page recommends no other games.</summary>
    public static void Recommend() { }

    /// <summary>The page has answered; an empty text says that it has kept nothing.</summary>
    public static void onLoadSave(string text)
    {
        if (Waiting is not { } callback) return;
        Waiting = null;
        bool isKept = text.Length > 0 && Read(text);
        callback(isKept);
    }

    private static bool Read(string text)
    {
        try
        {
            loadedData = JsonSerializer.Deserialize<ATovoSaveObj>(text, Format);
            return loadedData != null;
        }
        catch (JsonException failure)
        {
            Log.Error("The page's save cannot be read: " + failure.Message);
            return false;
        }
    }
}
