using Yearlight.Data.Events;

namespace Yearlight.Fighters.Events.Conditions;

/// <summary>Base of all conditions. One that is not set never passes; reversing is done here.</summary>
public abstract class ConditionProcesser<TParam> : IConditionProcesser where TParam : BaseConditionParam
{
    protected BaseFighter baseFighter { get; private set; } = null!;

    public void Init(BaseFighter fighter) => baseFighter = fighter;

    public Type ParamType() => typeof(TParam);

    public bool Process(BaseConditionParam param) => ProcessCondition((TParam)param) ^ param.ReverseLogic;

    protected abstract bool ProcessCondition(TParam param);
}
