using Yearlight.Data.Events;
using Yearlight.Data.Fighters;

namespace Yearlight.Spare.Editing;

/// <summary>What an authoring tool says beside a field.</summary>
public static class EventRecordHints
{
    extension(FighterBuffParamVO buff)
    {
        /// <summary>What the buff's parameter means.</summary>
        public string toolTipMsg => buff.type switch
        {
            BuffType.FIRE => "HP减少值",
            BuffType.STEEL_BODY => "默认：普通 / 2：超级",
            BuffType.POWER or BuffType.DEFENSE or BuffType.SPEED => "增加或减少比例，默认：1.2倍",
            _ => "无需配置",
        };
    }
}
