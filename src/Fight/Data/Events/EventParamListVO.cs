using System.Collections;

namespace Yearlight.Data.Events;

/// <summary>The actions of a group, a list for each kind.</summary>
public sealed class EventParamListVO : ParamLists<BaseEventParam>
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

    /// <summary>In which records of equal <see cref="BaseEventParam.Order"/> run.</summary>
    protected override IList[] InOrder =>
    [
        actionList, targetList, effectList, audioList, hitList, bulletList, fighterEffectList,
        propertyList, playList, inputList, moveList, ownerList, seniorList,
    ];
}
