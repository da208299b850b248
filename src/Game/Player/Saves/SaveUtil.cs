using Yearlight.Platform.Storage;

namespace Yearlight.Player.Saves;

/// <summary>The save slots, and records as text for the cloud. Reading and writing never fail the caller: what went wrong is one line in the log.</summary>
public static class SaveUtil
{
    /// <summary>Names the password in the environment, for installations that share cloud saves under one of their own.</summary>
    public const string PasswordVariable = "YEARLIGHT_SAVE_PASSWORD";

    private const string FileName = "saves.json", PasswordResource = "Yearlight.Player.Saves.password.txt";

    /// <summary>What is kept. The slot's key in the store is the member's name.</summary>
    public enum SaveType
    {
        GAME_SETTING = 0,
        PLAYER_DATA = 1,
        ACTIVITY_SIGN_IN = 2,
        ACTIVITY_OL_BUFF = 3,
        LOGIN_CACHE = 4,
        ADS_CACHE = 5,
    }

    /// <summary>Protects every slot and the cloud text. It is a setting, not a secret of the code.</summary>
    public static string AES_PASS
    {
        get => field ??= Environment.GetEnvironmentVariable(PasswordVariable) is { Length: > 0 } own ? own : UsualPassword();
        set
        {
            field = value;
            StoreSettings = new SaveCodec(value);
        }
    }

    /// <summary>How the store writes its records.</summary>
    public static SaveCodec StoreSettings
    {
        get => field ??= new SaveCodec(AES_PASS);
        private set;
    }

    /// <summary>The player's save file.</summary>
    public static SaveStore Store => GameHost.I.Own(static () => new SaveStore(Folder.File(FileName), Folder.IsBorrowed));

    /// <summary>The saves are not this copy's of the game, as when another one is running: nothing that it saves outlives it.</summary>
    public static bool IsBorrowed => Folder.IsBorrowed;

    /// <summary>Why the last save failed, or why none can be kept; nothing while all is well.</summary>
    public static Exception? Fault
    {
        get => field ?? Folder.Fault;
        private set;
    }

    /// <summary>Where the player's data lies.</summary>
    public static DataFolder Folder => GameHost.I.Own(static () => DataFolder.OfPlayer());

    /// <summary>Whether something was saved in a slot, readable or not.</summary>
    public static bool Holds(SaveType type)
    {
        try
        {
            return Store.IsLost || Store.Get(type.ToString()) != null;
        }
        catch (IOException)
        {
            return true;
        }
    }

    /// <summary>The record of a slot. Nothing when it was never written, or when it cannot be read: then it is kept aside.</summary>
    public static T? Load<T>(SaveType type) where T : class
    {
        string key = type.ToString();
        try
        {
            if (Store.Get(key) is not { } text)
            {
                Log.Info($"[{key}] is empty");
                return null;
            }
            T? value = StoreSettings.Decode<T>(text);
            Log.Info($"[{key}] Load Successed");
            return value;
        }
        catch (Exception failure)
        {
            Log.Error($"[{key}] Load Save Error: ({failure.Message}) It was kept as {TryKeepAside(key)}.");
            return null;
        }
    }

    /// <summary>Writes a slot; false when the machine refused.</summary>
    public static bool Save<T>(SaveType type, T value) where T : notnull
    {
        string key = type.ToString();
        try
        {
            Store.Set(key, StoreSettings.Encode(value));
            Fault = null;
            Log.Info($"[{key}] Save Successed");
            return true;
        }
        catch (Exception failure)
        {
            Fault = failure;
            Log.Error($"[{key}] Save Error: {failure}");
            return false;
        }
    }

    /// <summary>A record as text for the cloud.</summary>
    public static string? getSaveString<T>(T value) where T : notnull
    {
        try
        {
            return new SaveCodec(AES_PASS).Encode(value);
        }
        catch (Exception failure)
        {
            Log.Error($"[{typeof(T).Name}] getSaveString Error: {failure}");
            return null;
        }
    }

    /// <summary>The record of such a text; nothing when it is damaged.</summary>
    public static T? parseSaveObject<T>(string text) where T : class
    {
        try
        {
            T? value = new SaveCodec(AES_PASS).Decode<T>(text);
            Log.Info($"[{typeof(T).Name}] parseSaveObject Successed");
            return value;
        }
        catch (Exception failure)
        {
            Log.Error($"[{typeof(T).Name}] parseSaveObject Error: {failure.Message}");
            return null;
        }
    }

    private static string TryKeepAside(string key)
    {
        try
        {
            return Store.KeepAside(key);
        }
        catch (Exception failure)
        {
            return $"nothing, for {failure.Message}";
        }
    }

    private static string UsualPassword()
    {
        using var text = new StreamReader(typeof(SaveUtil).Assembly.GetManifestResourceStream(PasswordResource)!);
        return text.ReadToEnd().Trim();
    }
}
