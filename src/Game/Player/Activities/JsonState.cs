using System.Text.Json;
using Yearlight.Platform.Storage;

namespace Yearlight.Player.Activities;

/// <summary>A record that is kept on this machine as JSON text, whatever the player's account.</summary>
/// <param name="owner">Named in the log.</param>
internal sealed class JsonState<T>(string key, string owner) where T : class, new()
{
    private static KeyValueStore Store => GameHost.I.Find<KeyValueStore>() ?? new KeyValueStore();

    /// <summary>A fresh record when there is none, or one that cannot be read.</summary>
    public T Load()
    {
        string text = Store.Get(key);
        if (text.Length == 0) return new T();
        try
        {
            return JsonSerializer.Deserialize<T>(text) ?? new T();
        }
        catch (JsonException failure)
        {
            Log.Error($"{owner}: Failed to load data: {failure.Message}");
            return new T();
        }
    }

    public void Save(T state)
    {
        Store.Set(key, JsonSerializer.Serialize(state));
        Store.Flush($"{owner}: Failed to save data");
    }
}
