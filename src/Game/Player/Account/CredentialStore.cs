using System.Security.Cryptography;
using Yearlight.Platform.Storage;
using Yearlight.Player.Saves;

namespace Yearlight.Player.Account;

/// <summary>
/// Passwords that the player asked the game to remember, by account: sealed under a key that was drawn for this machine
/// and lies in a file that only the player may read.
/// </summary>
public sealed class CredentialStore(DataFolder folder)
{
    private const string FileName = "credentials.json", KeyFileName = "credentials.key";
    private const int KeySize = 32;

    public string? Find(string account)
    {
        try
        {
            return new SaveStore(folder.File(FileName)).Get(account) is { Length: > 0 } text ? new SaveCodec(Key()).Decode<string>(text) : null;
        }
        catch (Exception failure)
        {
            Log.Error("Reading a remembered password", failure);
            return null;
        }
    }

    /// <param name="password">None forgets it.</param>
    public void Keep(string account, string? password)
    {
        try
        {
            var store = new SaveStore(folder.File(FileName));
            if (password != null) store.Set(account, new SaveCodec(Key()).Encode(password));
            else if (store.Get(account) is { Length: > 0 }) Forget(store, account);
        }
        catch (Exception failure)
        {
            Log.Error("Remembering a password", failure);
        }
    }

    /// <summary>Twice, because the file before the last one is kept too.</summary>
    private static void Forget(SaveStore store, string account)
    {
        store.Set(account, "");
        store.Set(account, "");
    }

    private string Key()
    {
        string path = folder.File(KeyFileName);
        if (File.Exists(path)) return File.ReadAllText(path);
        string key = Convert.ToBase64String(RandomNumberGenerator.GetBytes(KeySize));
        var options = new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows()) options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        using var file = new StreamWriter(path, options);
        file.Write(key);
        return key;
    }
}
