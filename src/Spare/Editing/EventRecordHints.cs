using Yearlight.Data.Events;
using Yearlight.Data.Fighters;

namespace Yearlight.Spare.Editing;

/// <summary>What an authoring tool says beside a field, and which fields it shows.</summary>
public static class EventRecordHints
{
    extension(FighterBuffParamVO buff)
    {
        public bool customEffectVisible => buff.type == BuffType.CUSTOM;

        /// <summary>What the buff's parameter means.</summary>
        public string toolTipMsg => buff.type switch
        {
            BuffType.FIRE => "HP减少值",
            BuffType.STEEL_BODY => "默认：普通 / 2：超级",
            BuffType.POWER or BuffType.DEFENSE or BuffType.SPEED => "增加或减少比例，默认：1.2倍",
            _ => "无需配置",
        };
    }

    extension(CheckConditionParam check)
    {
        public bool showCheckTargetBeHitType => check.IsTargetInCheckArea != CustomChecker.Unset;

        public bool showFighterEffect => check.HasFighterEffect.Count > 0;

        public bool showCheckSpState => check.HasSpState != CustomChecker.Unset;
    }

    extension(PropertyConditionVO condition)
    {
        public bool customParamVisible => condition.paramType == CustomParamType.Variable;

        public bool valueDomainVisible => condition.valueType != CustomParamValueType.Literal;

        public bool valueVisible => condition.valueType is CustomParamValueType.Literal or CustomParamValueType.Variable;

        public Colour domainColor => ColourOf(condition.propertyDomain, isGauge: !condition.customParamVisible);

        public Colour valueDomainColor => ColourOf(condition.valueDomain, isGauge: !condition.valueVisible);
    }

    extension(CustomParamEditVO edit)
    {
        public bool paramVisible => edit.paramType == CustomParamType.Variable;

        public bool resetOnRoundVisible => edit.type == CustomParamEditType.AssignIfAbsent;

        public bool valueDomainVisible => edit.valueType != CustomParamValueType.Literal;

        public bool valueVisible => edit.valueType is CustomParamValueType.Literal or CustomParamValueType.Variable;

        public Colour domainColor => ColourOf(edit.domain, isGauge: !edit.paramVisible);

        public Colour valueDomainColor => ColourOf(edit.valueDomain, isGauge: !edit.valueVisible);

        /// <summary>Red for the first value of a gauge: a gauge always has one, and nothing happens.</summary>
        public Colour typeColor => RedIf(edit.resetOnRoundVisible && !edit.paramVisible);
    }

    /// <summary>Red for the gauge of a side or of the whole game: they have none, and the fighter's own is read.</summary>
    private static Colour ColourOf(CustomParamDomain domain, bool isGauge) =>
        RedIf(isGauge && domain is CustomParamDomain.SELF_TEAM or CustomParamDomain.TARGET_TEAM or CustomParamDomain.GLOBAL);

    private static Colour RedIf(bool isWrong) => isWrong ? new Colour(2, 1, 1) : Colour.White;
}
