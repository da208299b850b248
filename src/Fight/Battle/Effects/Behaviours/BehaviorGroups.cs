namespace Yearlight.Battle.Effects.Behaviours;

/// <summary>Running behaviours by class, each list oldest first. Lists and behaviours are used again.</summary>
internal sealed class BehaviorGroups(BehaviorPool pool)
{
    private readonly GameMap<Type, GameList<BaseEffectBehavior>> _lists = new();

    public void Add(BaseEffectBehavior behavior)
    {
        Type kind = behavior.GetType();
        if (!_lists.TryGetValue(kind, out GameList<BaseEffectBehavior>? list)) _lists.Add(kind, list = pool.TakeList());
        list.Add(behavior);
        behavior.Start();
    }

    /// <summary>The running behaviours of exactly this class.</summary>
    public GameList<BaseEffectBehavior>? Of(Type kind) => _lists.TryGet(kind);

    /// <summary>Drops the behaviours of a class without undoing anything.</summary>
    public void Drop(Type kind)
    {
        if (Of(kind) is not { } list) return;
        foreach (BaseEffectBehavior behavior in list) pool.Give(behavior);
        list.Clear();
    }

    /// <summary>Undoes each kind of change once and forgets all behaviours.</summary>
    public void StopAll()
    {
        foreach (Type kind in _lists.Keys)
        {
            GameList<BaseEffectBehavior> list = _lists.Get(kind);
            if (list.Count > 0) list[0].Finish();
        }
        Clear();
    }

    public void Clear()
    {
        foreach (Type kind in _lists.Keys)
        {
            Drop(kind);
            pool.Give(_lists.Get(kind));
        }
        _lists.Clear();
    }

    /// <summary>
    /// One logic frame. A list that has become empty stays until the next one in which the fight runs: its place in the order
    /// decides whether a slow motion or a freeze writes last.
    /// </summary>
    public void Render(bool isLogicRunning)
    {
        List<Type> kinds = _lists.Keys;
        if (kinds.Count == 0) return;
        bool isAnyEmpty = false;
        for (int i = 0; i < kinds.Count; i++)
        {
            GameList<BaseEffectBehavior> list = _lists.Get(kinds[i]);
            if (list.Count > 0)
            {
                Render(list, isLogicRunning);
            }
            else if (isLogicRunning)
            {
                _lists.SetRemove(kinds[i]);
                pool.Give(list);
                isAnyEmpty = true;
            }
        }
        if (isAnyEmpty) _lists.RemoveSetted();
    }

    private void Render(GameList<BaseEffectBehavior> list, bool isLogicRunning)
    {
        BaseEffectBehavior newest = list[^1];
        int kept = 0;
        for (int i = 0; i < list.Count; i++)
        {
            BaseEffectBehavior behavior = list[i];
            if (!behavior.Render(behavior == newest, isLogicRunning)) list[kept++] = behavior;
            else if (behavior != newest) pool.Give(behavior);
            else if (kept > 0) pool.Give(newest);
        }
        list.RemoveRange(kept, list.Count - kept);
        if (kept > 0) return;
        newest.Finish();
        pool.Give(newest);
    }
}
