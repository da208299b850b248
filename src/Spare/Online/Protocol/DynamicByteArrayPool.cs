namespace Yearlight.Spare.Online.Protocol;

/// <summary>Byte buffers of a few sizes that are used again and again. Those not in use hold only zeros.</summary>
public sealed class DynamicByteArrayPool
{
    private readonly Lock _locker = new();
    private readonly int[] _sortedSizes;
    private readonly Dictionary<int, Queue<byte[]>> _pools;

    /// <param name="initialCount">Buffers of each size that are made at once.</param>
    public DynamicByteArrayPool(IEnumerable<int> sizes, int initialCount)
    {
        _sortedSizes = [.. sizes.Distinct().Order()];
        _pools = _sortedSizes.ToDictionary(size => size, size => new Queue<byte[]>(Enumerable.Range(0, initialCount).Select(_ => new byte[size])));
    }

    /// <summary>A buffer of the smallest size.</summary>
    public byte[] Get() => Get(_sortedSizes[0]);

    /// <summary>A buffer of the next size that suffices; beyond the largest one, an array of just that length.</summary>
    public byte[] Get(int minSize)
    {
        lock (_locker)
        {
            int found = Array.BinarySearch(_sortedSizes, minSize), place = found < 0 ? ~found : found;
            if (place == _sortedSizes.Length) return new byte[minSize];
            int size = _sortedSizes[place];
            if (_pools[size].TryDequeue(out byte[]? buffer)) return buffer;
            Log.Warning($"pool {size} .Count <= 0 !!");
            return new byte[size];
        }
    }

    /// <summary>A buffer that begins with the source's bytes from the offset on.</summary>
    public byte[] Get(byte[] source, int offset)
    {
        if (source == null) throw new ArgumentNullException(nameof(source), "Source array cannot be null.");
        if (offset < 0 || offset >= source.Length) throw new ArgumentOutOfRangeException(nameof(offset), "Offset is out of bounds.");
        byte[] buffer = Get(source.Length - offset);
        source.AsSpan(offset).CopyTo(buffer);
        return buffer;
    }

    /// <summary>Takes a buffer back; one of another size is left to the runtime.</summary>
    public void Return(byte[] array)
    {
        lock (_locker)
        {
            if (!_pools.TryGetValue(array.Length, out Queue<byte[]>? pool)) return;
            Array.Clear(array);
            pool.Enqueue(array);
        }
    }
}
