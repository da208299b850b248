using System.Collections;

namespace Yearlight.Fighters.Events.Model;

/// <summary>The actions of a group, a list for each kind.</summary>
public sealed class EventParamListVO
{
    public List<ActionEventParam> actionList { get; set; } = [];
    public List<MoveEventParam> moveList { get; set; } = [];
    public List<PropertyEventParam> propertyList { get; set; } = [];
    public List<TargetEventParam> targetList { get; set; } = [];
    public List<EffectEventParam> effectList { get; set; } = [];
    public List<AudioEventParam> audioList { get; set; } = [];
    public List<PlayEventParam> playList { get; set; } = [];
    public List<InputEventParam> inputList { get; set; } = [];
    public List<HitEventParam> hitList { get; set; } = [];
    public List<BulletEventParam> bulletList { get; set; } = [];
    public List<FighterEffectEventParam> fighterEffectList { get; set; } = [];
    public List<OwnerEventParam> ownerList { get; set; } = [];
    public List<SeniorEventParam> seniorList { get; set; } = [];

    public bool IsEmpty => Array.TrueForAll(InRunOrder(), list => list.Count == 0);

    /// <summary>Everything in the order in which records of equal <see cref="BaseEventParam.Order"/> run.</summary>
    public List<BaseEventParam> GetAllParams(bool onlyEnable)
    {
        List<BaseEventParam> all = [];
        foreach (IList list in InRunOrder())
            foreach (BaseEventParam param in list)
                if (param.Enable || !onlyEnable) all.Add(param);
        return all;
    }

    /// <summary>The list of exactly this kind; empty for any other type.</summary>
    public List<T> GetParams<T>() where T : BaseEventParam
    {
        foreach (IList list in InRunOrder())
            if (list is List<T> match) return match;
        return [];
    }

    private IList[] InRunOrder() =>
    [
        actionList, targetList, effectList, audioList, hitList, bulletList, fighterEffectList,
        propertyList, playList, inputList, moveList, ownerList, seniorList,
    ];
}
