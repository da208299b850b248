using Yearlight.Platform;

namespace Yearlight.Core.Collections;

/// <summary>Idle records of one type, the last one put back handed out first. It never keeps more than its capacity.</summary>
public sealed class SimpleObjectPool<T> : ISimpleObjectPool where T : class, ISimplePoolObject, new()
{
    private readonly List<T> pool;
    private readonly int maxPoolSize;
    private readonly int stock;

    /// <param name="maxPoolSize">The capacity.</param>
    /// <param name="stock">Records made in advance, which are there again after each release.</param>
    public SimpleObjectPool(int maxPoolSize, int stock = 0)
    {
        this.maxPoolSize = maxPoolSize;
        this.stock = stock;
        pool = new List<T>(maxPoolSize);
        Release();
        SimpleObjectPoolManager.Register(this);
    }

    public int Count => pool.Count;

    public T Get()
    {
        if (pool.Count == 0)
        {
            if (SimpleObjectPoolManager.LogEnable)
                SimpleObjectPoolManager.PrintLog(this, () => $"GetFromPool (new) <{typeof(T).Name}> current count: {pool.Count}");
            return new T();
        }

        T obj = pool[^1];
        pool.RemoveAt(pool.Count - 1);
        return obj;
    }

    public void PutToPool(T? obj)
    {
        if (obj is null) return;
        if (pool.Count >= maxPoolSize)
        {
            Log.Error($"Pool<{typeof(T).Name}> is full ({maxPoolSize}), object not added to pool");
            return;
        }

        obj.Reset();
        if (!Holds(obj)) pool.Add(obj);
        if (SimpleObjectPoolManager.LogEnable) SimpleObjectPoolManager.PrintLog(this, () => $"PutToPool<{typeof(T).Name}> count: {pool.Count}");
    }

    /// <summary>Puts back each record of a list, which keeps its elements.</summary>
    public void PutToPool(List<T>? obj)
    {
        if (obj is null) return;
        foreach (T item in obj)
            PutToPool(item);
    }

    public void Release()
    {
        if (pool.Count > stock) pool.RemoveRange(stock, pool.Count - stock);
        while (pool.Count < stock) pool.Add(new T());
    }

    /// <summary>By identity: records may be equal and still be two.</summary>
    private bool Holds(T obj)
    {
        foreach (T idle in pool)
            if (ReferenceEquals(idle, obj)) return true;
        return false;
    }
}
