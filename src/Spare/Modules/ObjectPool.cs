namespace Yearlight.Spare.Modules;

/// <summary>Idle objects by name. The one that has waited longest goes out first.</summary>
public sealed class ObjectPool
{
    private readonly Dictionary<string, Queue<IRecycleAble?>> rcDic = [];

    /// <summary>A first queue is taken as it is; a later one is emptied into it.</summary>
    public void AddNewObj(string name, Queue<IRecycleAble?> rc)
    {
        if (rcDic.TryAdd(name, rc)) return;
        while (rc.TryDequeue(out IRecycleAble? obj)) rcDic[name].Enqueue(obj);
    }

    /// <summary>Puts an object back.</summary>
    public void DestoryObj(string name, IRecycleAble? rc) => rcDic[name].Enqueue(rc);

    /// <exception cref="InvalidOperationException">None is idle.</exception>
    public T? CreateObj<T>(string name) where T : class, IRecycleAble =>
        rcDic[name].TryDequeue(out IRecycleAble? obj) ? (T?)obj : throw new InvalidOperationException("no obj exist!!!");
}
