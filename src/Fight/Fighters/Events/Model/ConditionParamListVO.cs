using System.Collections;

namespace Yearlight.Fighters.Events.Model;

/// <summary>The conditions of a group, a list for each kind.</summary>
public sealed class ConditionParamListVO
{
    public List<CheckConditionParam> checkList { get; set; } = [];
    public List<StateConditionParam> stateList { get; set; } = [];
    public List<TargetConditionParam> targetList { get; set; } = [];
    public List<PropertyConditionParam> propertyList { get; set; } = [];
    public List<OwnerConditionParam> ownerList { get; set; } = [];
    public List<InputConditionParam> inputList { get; set; } = [];
    public List<FighterEffectConditionParam> fighterEffectList { get; set; } = [];

    /// <summary>Any list holds something.</summary>
    public bool Enabled => Array.Exists(InOrder(), list => list.Count > 0);

    /// <summary>Everything in the order in which conditions are tried.</summary>
    public List<BaseConditionParam> GetAllParams(bool onlyEnable)
    {
        List<BaseConditionParam> all = [];
        foreach (IList list in InOrder())
            foreach (BaseConditionParam param in list)
                if (param.Enable || !onlyEnable) all.Add(param);
        return all;
    }

    /// <summary>The list of exactly this kind; empty for any other type.</summary>
    public List<T> GetParams<T>() where T : BaseConditionParam
    {
        foreach (IList list in InOrder())
            if (list is List<T> match) return match;
        return [];
    }

    private IList[] InOrder() => [checkList, stateList, targetList, propertyList, ownerList, inputList, fighterEffectList];
}
