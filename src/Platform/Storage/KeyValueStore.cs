using System.Text.Json;

namespace Yearlight.Platform.Storage;

/// <summary>Small texts under names, kept in one file. Changes reach the disk with <see cref="Flush"/>.</summary>
public sealed class KeyValueStore
{
    private readonly string? _path;
    private readonly SortedDictionary<string, string> _values;
    private bool _hasChanged;

    /// <summary>A store in memory alone.</summary>
    public KeyValueStore() => _values = new(StringComparer.Ordinal);

    /// <param name="isBorrowed">It begins with what the file holds, and never writes it.</param>
    public KeyValueStore(string path, bool isBorrowed = false)
    {
        _path = isBorrowed ? null : path;
        var stored = SafeFile.Read(path, static bytes => JsonSerializer.Deserialize<Dictionary<string, string>>(bytes));
        _values = new(stored ?? [], StringComparer.Ordinal);
    }

    /// <summary>The text under a name, or the given one when there is none.</summary>
    public string Get(string key, string missing = "") => _values.GetValueOrDefault(key, missing);

    public void Set(string key, string value)
    {
        _hasChanged |= !_values.TryGetValue(key, out string? old) || old != value;
        _values[key] = value;
    }

    public void Delete(string key) => _hasChanged |= _values.Remove(key);

    /// <summary>Writes what has changed. False when the machine refuses: the next call tries again.</summary>
    /// <param name="refusal">What the log says then, before the reason.</param>
    public bool Flush(string refusal = "Small values cannot be saved")
    {
        if (_path == null || !_hasChanged) return true;
        try
        {
            SafeFile.Write(_path, JsonSerializer.SerializeToUtf8Bytes(_values));
            _hasChanged = false;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Error($"{refusal}: {failure.Message}");
        }
        return !_hasChanged;
    }
}
