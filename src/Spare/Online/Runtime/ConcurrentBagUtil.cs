using System.Collections.Concurrent;

namespace Yearlight.Spare.Online.Runtime;

/// <summary>Finds and removes things in bags that many threads fill.</summary>
public static class ConcurrentBagUtil
{
    public static bool HasItem<T>(ConcurrentBag<T> cb, T item) => cb.Contains(item);

    /// <summary>A bag cannot lose one thing: the result is a new one without it, or the same one when it held no such thing.</summary>
    public static bool TryRemoveItem<T>(ConcurrentBag<T> cb, T item, out ConcurrentBag<T> result)
    {
        ArgumentNullException.ThrowIfNull(cb);
        bool isThere = cb.Contains(item);
        result = isThere ? [.. cb.Where(other => !EqualityComparer<T>.Default.Equals(other, item))] : cb;
        return isThere;
    }
}
