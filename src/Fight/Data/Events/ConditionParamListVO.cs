using System.Collections;

namespace Yearlight.Data.Events;

/// <summary>The conditions of a group, a list for each kind.</summary>
public sealed class ConditionParamListVO : ParamLists<BaseConditionParam>
{
    public List<CheckConditionParam> checkList { get; set; } = [];
    public List<StateConditionParam> stateList { get; set; } = [];
    public List<TargetConditionParam> targetList { get; set; } = [];
    public List<PropertyConditionParam> propertyList { get; set; } = [];
    public List<OwnerConditionParam> ownerList { get; set; } = [];
    public List<InputConditionParam> inputList { get; set; } = [];
    public List<FighterEffectConditionParam> fighterEffectList { get; set; } = [];

    /// <summary>Any list holds something.</summary>
    public bool Enabled => !IsEmpty;

    protected override IList[] InOrder => [checkList, stateList, targetList, propertyList, ownerList, inputList, fighterEffectList];
}
