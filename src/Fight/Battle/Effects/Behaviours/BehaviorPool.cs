namespace Yearlight.Battle.Effects.Behaviours;

/// <summary>Behaviours and lists at rest, so that a hit in a running fight makes no garbage.</summary>
internal sealed class BehaviorPool
{
    /// <summary>As many of each kind are there from the start.</summary>
    private const int Stock = 8;

    private readonly EffectCtrl _ctrl;
    private readonly Dictionary<Type, Stack<BaseEffectBehavior>> _idle = [];
    private readonly Stack<GameList<BaseEffectBehavior>> _lists = new(2 * Stock);
    private readonly Stack<BehaviorGroups> _groups = new(2 * Stock);

    public BehaviorPool(EffectCtrl ctrl)
    {
        _ctrl = ctrl;
        Fill<CameraEffectBehavior>();
        Fill<FreezeBehavior>();
        Fill<LightEffectBehavior>();
        Fill<MapHideBehavior>();
        Fill<MapMaterialBehavior>();
        Fill<MaterialBehavior>();
        Fill<ShakeBehavior>();
        Fill<SlowDownBehavior>();
        for (int i = 0; i < 2 * Stock; i++)
        {
            _lists.Push(new GameList<BaseEffectBehavior> { Capacity = Stock });
            _groups.Push(new BehaviorGroups(this));
        }
    }

    public T Take<T>(float holdTime) where T : BaseEffectBehavior, new()
    {
        T behavior = Idle(typeof(T)).TryPop(out BaseEffectBehavior? used) ? (T)used : new T { Ctrl = _ctrl };
        behavior.Hold(holdTime);
        return behavior;
    }

    public void Give(BaseEffectBehavior behavior)
    {
        behavior.Forget();
        Idle(behavior.GetType()).Push(behavior);
    }

    public GameList<BaseEffectBehavior> TakeList() => _lists.TryPop(out GameList<BaseEffectBehavior>? list) ? list : [];

    public void Give(GameList<BaseEffectBehavior> list) => _lists.Push(list);

    public BehaviorGroups TakeGroups() => _groups.TryPop(out BehaviorGroups? groups) ? groups : new BehaviorGroups(this);

    private void Fill<T>() where T : BaseEffectBehavior, new()
    {
        for (int i = 0; i < Stock; i++) Idle(typeof(T)).Push(new T { Ctrl = _ctrl });
    }

    private Stack<BaseEffectBehavior> Idle(Type kind)
    {
        if (!_idle.TryGetValue(kind, out Stack<BaseEffectBehavior>? idle)) _idle[kind] = idle = new(Stock);
        return idle;
    }
}
