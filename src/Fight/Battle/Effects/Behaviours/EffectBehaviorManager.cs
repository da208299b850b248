using Yearlight.Data.Effects;
using Yearlight.Fighters;

namespace Yearlight.Battle.Effects.Behaviours;

/// <summary>Keeps the running behaviours of a fight and ticks them once in each logic frame.</summary>
public sealed class EffectBehaviorManager
{
    private readonly BehaviorPool _pool;
    private readonly BehaviorGroups _timeBehaviors, _effectBehaviors;
    private readonly GameMap<IGameSprite, BehaviorGroups> _targetEffectBehaviors = new(32);

    internal EffectBehaviorManager(EffectCtrl ctrl)
    {
        _pool = new BehaviorPool(ctrl);
        _timeBehaviors = new BehaviorGroups(_pool);
        _effectBehaviors = new BehaviorGroups(_pool);
    }

    /// <summary>A behaviour at rest, to be set up and then added. A hold of exactly 0 lasts until it is stopped.</summary>
    public T Take<T>(float holdTime) where T : BaseEffectBehavior, new() => _pool.Take<T>(holdTime);

    public void AddBehavior(BaseEffectBehavior behavior) => GroupsOf(behavior.GetType()).Add(behavior);

    /// <summary>Takes the place of running behaviours of its class, whose change is not undone in between.</summary>
    public void AddUniqueBehavior(BaseEffectBehavior behavior)
    {
        GroupsOf(behavior.GetType()).Drop(behavior.GetType());
        AddBehavior(behavior);
    }

    public void AddTargetBehavior(IGameSprite target, BaseEffectBehavior behavior)
    {
        if (!_targetEffectBehaviors.TryGetValue(target, out BehaviorGroups? groups))
            _targetEffectBehaviors.Add(target, groups = _pool.TakeGroups());
        groups.Add(behavior);
    }

    /// <summary>Ends all behaviours of a class and undoes the change, also when none was running.</summary>
    public void StopAndRemoveBehavior<T>() where T : BaseEffectBehavior, new()
    {
        BehaviorGroups groups = GroupsOf(typeof(T));
        if (groups.Of(typeof(T)) is { } list)
        {
            if (list.Count > 0) list[0].Finish();
            groups.Drop(typeof(T));
            return;
        }

        T idle = _pool.Take<T>(0);
        idle.Finish();
        _pool.Give(idle);
    }

    /// <summary>Undoes every change of the whole fight; materials on sprites run on.</summary>
    public void StopAllEffectBehaviors()
    {
        _timeBehaviors.StopAll();
        _effectBehaviors.StopAll();
    }

    /// <summary>What changes a sprite in one way, oldest first; nothing when nothing ever did.</summary>
    public List<T>? GetTargetBehaviors<T>(IGameSprite target) where T : BaseEffectBehavior => Of<T>(target)?.ConvertAll(static behavior => (T)behavior);

    /// <summary>Ends the materials shown on a sprite at the next frame.</summary>
    public void TargetBehaviorFinish(IGameSprite target) => TargetBehaviorFinishAll<MaterialBehavior>(target);

    /// <summary>Ends one kind of change of a sprite at the next frame.</summary>
    public void TargetBehaviorFinishAll<T>(IGameSprite target) where T : BaseEffectBehavior
    {
        if (Of<T>(target) is not { } list) return;
        foreach (BaseEffectBehavior behavior in list) behavior.MarkFinish();
    }

    /// <summary>The same for those that meet a condition.</summary>
    public void TargetBehaviorFinish<T>(IGameSprite target, Predicate<T> condition) where T : BaseEffectBehavior
    {
        if (Of<T>(target) is not { } list) return;
        foreach (BaseEffectBehavior behavior in list)
            if (condition((T)behavior)) behavior.MarkFinish();
    }

    /// <summary>Ends the material that a definition shows on a sprite.</summary>
    public void TargetBehaviorFinish(IGameSprite target, EffectParam effectParam)
    {
        if (effectParam.material == null || Of<MaterialBehavior>(target) is not { } list) return;
        foreach (BaseEffectBehavior behavior in list)
            if (behavior is MaterialBehavior shown && shown.Material == effectParam.material) shown.MarkFinish();
    }

    /// <summary>One logic frame.</summary>
    public void Render(bool isRenderLogicOrUpdate)
    {
        _timeBehaviors.Render(isRenderLogicOrUpdate);
        _effectBehaviors.Render(isRenderLogicOrUpdate);
        List<IGameSprite> targets = _targetEffectBehaviors.Keys;
        for (int i = 0; i < targets.Count; i++) _targetEffectBehaviors.Get(targets[i]).Render(isRenderLogicOrUpdate);
    }

    /// <summary>Forgets everything and undoes nothing: the fight is over.</summary>
    public void Destory()
    {
        _timeBehaviors.Clear();
        _effectBehaviors.Clear();
        _targetEffectBehaviors.Clear();
    }

    /// <summary>
    /// Freezes and slow motions decide the fight, also by their order. So they stand apart from what is only seen, which comes
    /// and ends at other moments on a machine that shows fewer effects or has to wait for the network.
    /// </summary>
    private BehaviorGroups GroupsOf(Type kind) =>
        kind == typeof(FreezeBehavior) || kind == typeof(SlowDownBehavior) ? _timeBehaviors : _effectBehaviors;

    private GameList<BaseEffectBehavior>? Of<T>(IGameSprite target) => _targetEffectBehaviors.TryGet(target)?.Of(typeof(T));
}
