using Yearlight.Data.Events;

namespace Yearlight.Fighters.Events.Processors;

/// <summary>Base of everything that events do. A step whose controller the fighter lacks does nothing.</summary>
public abstract class EventProcesser<TParam> : IEventProcesser where TParam : BaseEventParam
{
    protected BaseFighter baseFighter { get; private set; } = null!;

    /// <summary>+1 or -1: the fighter's facing, by which x values of event data count.</summary>
    protected Fix64 Facing => new(baseFighter.getDirect());

    public void Init(BaseFighter fighter) => baseFighter = fighter;

    public Type ParamType() => typeof(TParam);

    public void Process(BaseEventParam param) => Process((TParam)param);

    protected abstract void Process(TParam param);
}
