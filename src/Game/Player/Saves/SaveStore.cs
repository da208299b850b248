using System.Text.Json;
using Yearlight.Platform.Storage;

namespace Yearlight.Player.Saves;

/// <summary>
/// The save file: a text under each slot's key. A write replaces the file at once or not at all;
/// what cannot be read is kept aside and never overwritten.
/// </summary>
public sealed class SaveStore
{
    private const string Aside = ".damaged-";

    private readonly string? _path;
    private readonly Dictionary<string, string> _texts = [];

    /// <summary>Why the file could not be opened, as while another program holds it. Then it is not written either: what it holds would be lost.</summary>
    private readonly Exception? _fault;

    /// <summary>A store in memory alone.</summary>
    public SaveStore() { }

    /// <param name="isBorrowed">It begins with what the file holds, and never writes it.</param>
    public SaveStore(string path, bool isBorrowed = false)
    {
        _path = isBorrowed ? null : path;
        try
        {
            bool isDamaged = !isBorrowed && File.Exists(path) && !IsReadable(path);
            if (isDamaged) KeepFileAside(path);
            Dictionary<string, string>? texts = SafeFile.Read(path, Parse);
            IsLost = isDamaged && texts == null;
            _texts = texts ?? [];
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            _fault = failure;
        }
    }

    /// <summary>Neither the file nor what it held before could be read, and nothing has been written since: any slot may have been in it.</summary>
    public bool IsLost { get; private set; }

    /// <exception cref="IOException">The file could not be opened.</exception>
    public string? Get(string key) => _fault == null ? _texts.GetValueOrDefault(key) : throw new IOException("The save file could not be opened.", _fault);

    public void Set(string key, string text)
    {
        string? old = Get(key);
        _texts[key] = text;
        try
        {
            Write();
            IsLost = false;
        }
        catch
        {
            if (old == null) _texts.Remove(key);
            else _texts[key] = old;
            throw;
        }
    }

    /// <summary>Moves a slot's text to a key of its own, so that the next save does not destroy it. Answers that key.</summary>
    public string KeepAside(string key)
    {
        string aside = FreeName(name => !_texts.ContainsKey(name), key + Aside);
        if (Get(key) is not { } text) return aside;
        _texts.Remove(key);
        Set(aside, text);
        return aside;
    }

    private static string FreeName(Func<string, bool> isFree, string start)
    {
        int number = 1;
        while (!isFree(start + number)) number++;
        return start + number;
    }

    private static Dictionary<string, string>? Parse(byte[] bytes) => JsonSerializer.Deserialize<Dictionary<string, string>>(bytes);

    private static bool IsReadable(string path)
    {
        try
        {
            return Parse(File.ReadAllBytes(path)) != null;
        }
        catch (JsonException)
        {
            return false;
        }
    }

    private static void KeepFileAside(string path)
    {
        string aside = FreeName(name => !File.Exists(name), path + Aside);
        File.Move(path, aside);
        Log.Error($"The save file {path} is damaged. It was kept as {aside}; the game goes on with the save before it, if there is one.");
    }

    private void Write()
    {
        if (_path != null) SafeFile.Write(_path, JsonSerializer.SerializeToUtf8Bytes(_texts));
    }
}
