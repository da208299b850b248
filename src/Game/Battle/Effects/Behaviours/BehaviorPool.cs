namespace Yearlight.Battle.Effects.Behaviours;

/// <summary>Behaviours and lists at rest, so that a hit in a running fight makes no garbage.</summary>
internal sealed class BehaviorPool(EffectCtrl ctrl)
{
    private readonly Dictionary<Type, Stack<BaseEffectBehavior>> _idle = [];
    private readonly Stack<GameList<BaseEffectBehavior>> _lists = [];

    public T Take<T>(float holdTime) where T : BaseEffectBehavior, new()
    {
        T behavior = _idle.TryGetValue(typeof(T), out Stack<BaseEffectBehavior>? idle) && idle.TryPop(out BaseEffectBehavior? used)
            ? (T)used
            : new T { Ctrl = ctrl };
        behavior.Hold(holdTime);
        return behavior;
    }

    public void Give(BaseEffectBehavior behavior)
    {
        behavior.Forget();
        if (!_idle.TryGetValue(behavior.GetType(), out Stack<BaseEffectBehavior>? idle)) _idle[behavior.GetType()] = idle = [];
        idle.Push(behavior);
    }

    public GameList<BaseEffectBehavior> TakeList() => _lists.TryPop(out GameList<BaseEffectBehavior>? list) ? list : [];

    public void Give(GameList<BaseEffectBehavior> list) => _lists.Push(list);
}
