using Yearlight.Data.Events;

namespace Yearlight.Fighters.Events.Processors;

/// <summary>Hands each event of a group to what does its kind.</summary>
public sealed class EventProcessManager
{
    private readonly Dictionary<Type, IEventProcesser> _eventProcessers = [];
    private readonly BaseFighter _fighter;

    public EventProcessManager(BaseFighter fighter)
    {
        _fighter = fighter;
        IEventProcesser[] all =
        [
            new ActionEventProcesser(), new AudioEventProcesser(), new BulletEventProcesser(), new EffectEventProcesser(),
            new HitEventProcesser(), new InputEventProcesser(), new MoveEventProcesser(), new PlayEventProcesser(),
            new PropertyEventProcesser(), new TargetEventProcesser(), new FighterEffectEventProcesser(), new OwnerEventProcesser(),
            new SeniorEventProcesser(),
        ];
        foreach (IEventProcesser processer in all) AddProcesser(processer);
    }

    /// <exception cref="ArgumentException">The kind has one already.</exception>
    public void AddProcesser(IEventProcesser processer)
    {
        processer.Init(_fighter);
        _eventProcessers.Add(processer.ParamType(), processer);
    }

    /// <summary>Does the events in their order, or only those of one kind.</summary>
    public void ProcessEvent(List<BaseEventParam> eventParams, Type? limitType = null)
    {
        for (int i = 0; i < eventParams.Count; i++)
        {
            Type type = eventParams[i].GetType();
            if ((limitType == null || limitType == type) && _eventProcessers.TryGetValue(type, out IEventProcesser? processer))
                processer.Process(eventParams[i]);
        }
    }
}
