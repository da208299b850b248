using Yearlight.Data.Events;

namespace Yearlight.Fighters.Events.Processors;

/// <summary>Does one kind of event on its fighter.</summary>
public interface IEventProcesser
{
    void Init(BaseFighter fighter);

    /// <summary>Exactly this kind of event, no derived one.</summary>
    Type ParamType();

    void Process(BaseEventParam param);
}
