using Yearlight.Data.Events;

namespace Yearlight.Fighters.Events.Conditions;

/// <summary>Judges the conditions of event groups from one fighter's point of view.</summary>
public sealed class ConditionProcessManager
{
    private readonly Dictionary<Type, IConditionProcesser> _eventProcessers = [];

    public ConditionProcessManager(BaseFighter fighter)
    {
        IConditionProcesser[] all =
        [
            new CheckConditionProcesser(), new PropertyConditionProcesser(), new StateConditionProcesser(),
            new TargetConditionProcesser(), new OwnerConditionProcesser(), new InputConditionProcesser(),
            new FighterEffectConditionProcesser(),
        ];
        foreach (IConditionProcesser processer in all)
        {
            processer.Init(fighter);
            _eventProcessers.Add(processer.ParamType(), processer);
        }
    }

    /// <summary>Asks no further than the answer needs.</summary>
    public bool ProcessCondition(List<BaseConditionParam> conditionParams, ConditionLogicType conditionLogicType)
    {
        if (conditionParams.Count == 0) return false;
        bool isAnd = conditionLogicType == ConditionLogicType.AND;
        for (int i = 0; i < conditionParams.Count; i++)
            if (_eventProcessers.TryGetValue(conditionParams[i].GetType(), out IConditionProcesser? processer)
                && processer.Process(conditionParams[i]) != isAnd) return !isAnd;
        return isAnd;
    }
}
