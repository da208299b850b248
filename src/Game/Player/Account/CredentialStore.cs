using System.Security.Cryptography;
using System.Text;
using Yearlight.Platform.Storage;
using Yearlight.Player.Saves;

namespace Yearlight.Player.Account;

/// <summary>
/// Secrets by account, as the passwords that the player asked the game to remember: sealed under a key that was drawn for this machine
/// and lies in a file that only the player may read.
/// </summary>
/// <param name="fileName">Keeps one kind of secret.</param>
public sealed class CredentialStore(DataFolder folder, string fileName)
{
    private const string KeyFileName = "credentials.key";
    private const int KeySize = 32;

    public string? Find(string account)
    {
        try
        {
            return new SaveStore(folder.File(fileName)).Get(account) is { Length: > 0 } text ? new SaveCodec(Key()).Decode<string>(text) : null;
        }
        catch (Exception failure)
        {
            Log.Error("Reading a secret", failure);
            return null;
        }
    }

    /// <summary>A second copy of the game changes nothing here: the first one needs it at its next start.</summary>
    /// <param name="secret">None forgets it.</param>
    public void Keep(string account, string? secret)
    {
        try
        {
            var store = new SaveStore(folder.File(fileName), folder.IsBorrowed);
            if (secret != null) store.Set(account, new SaveCodec(Key()).Encode(secret));
            else if (store.Get(account) is { Length: > 0 }) Forget(store, account);
        }
        catch (Exception failure)
        {
            Log.Error("Keeping a secret", failure);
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
        SafeFile.Write(path, Encoding.UTF8.GetBytes(key));
        return key;
    }
}
