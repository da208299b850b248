using Yearlight.Data.Events;

namespace Yearlight.Fighters.Events.Conditions;

/// <summary>Judges one kind of condition for its fighter.</summary>
public interface IConditionProcesser
{
    void Init(BaseFighter fighter);

    /// <summary>Exactly this kind of condition, no derived one.</summary>
    Type ParamType();

    bool Process(BaseConditionParam param);
}
