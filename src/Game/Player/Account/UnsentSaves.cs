using System.Security.Cryptography;
using System.Text;
using Yearlight.Platform.Storage;
using Yearlight.Player.Profile;
using Yearlight.Player.Saves;

namespace Yearlight.Player.Account;

/// <summary>
/// What the accounts have not received yet, on this machine: the newest save of each, from the moment it is made until the service has it.
/// So it outlives an expired login, an evening without a network and the end of the program, however that comes.
/// </summary>
public sealed class UnsentSaves(DataFolder folder)
{
    /// <summary>Nothing when the account has everything, or when what was kept for it is damaged.</summary>
    public string? Find(string account)
    {
        string? found = null;
        Try(() => found = SafeFile.Read(FileOf(account), Read));
        return found;
    }

    /// <summary>In place of an older one. Whether it is safe here.</summary>
    public bool Keep(string account, string text) => Try(() => SafeFile.Write(FileOf(account), Encoding.UTF8.GetBytes(text)));

    public void Forget(string account) => Try(() => SafeFile.Delete(FileOf(account)));

    /// <summary>An account may be named in any letters, a file may not.</summary>
    private string FileOf(string account) => folder.File($"unsent/{Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(account)))}.save");

    private static string? Read(byte[] bytes)
    {
        string text = Encoding.UTF8.GetString(bytes);
        return SaveUtil.parseSaveObject<PlayerSaveVO>(text) == null ? null : text;
    }

    /// <summary>Nothing here belongs to a second copy of the game.</summary>
    private bool Try(Action work)
    {
        if (folder.IsBorrowed) return false;
        try
        {
            work();
            return true;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Error("Keeping what the account has not received", failure);
            return false;
        }
    }
}
