namespace Yearlight.Online.Protocol.Messages;

internal static class WireMaps
{
    /// <summary>A map from the network that names a key twice is broken, and with it the whole message.</summary>
    public static void AddOnce<TKey, TValue>(this OrderedDictionary<TKey, TValue> map, TKey key, TValue value) where TKey : notnull
    {
        if (!map.TryAdd(key, value)) throw new InvalidDataException($"{key} occurs twice in one message");
    }
}
