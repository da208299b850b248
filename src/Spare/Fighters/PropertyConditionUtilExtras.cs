using System.Globalization;
using Yearlight.Data.Events;
using Yearlight.Fighters;
using Yearlight.Fighters.Events.Conditions;

namespace Yearlight.Spare.Fighters;

/// <summary>The earlier test of a player fighter's gauges.</summary>
public static class PropertyConditionUtilExtras
{
    extension(PropertyConditionUtil)
    {
        /// <summary>False also for whatever is no gauge or no number.</summary>
        public static bool checkPropsOld(PropertyConditionVO condition, BaseFighter fighter)
        {
            if (condition.setType == PropertySetType.Custom && condition.value != "") Log.Warning("checkPropsOld :: UnSupport Custom Property : " + condition.value);
            if (fighter is not FighterMain { runData: { } run }) return false;
            Fix64? gauge = condition.setType switch
            {
                PropertySetType.Hp => run.hp,
                PropertySetType.Qi => run.qi,
                PropertySetType.Energy => run.energy,
                PropertySetType.Ghost => run.qiGhost,
                _ => null,
            };
            return gauge is { } value && float.TryParse(condition.value, NumberStyles.Float, CultureInfo.InvariantCulture, out float wanted)
                && MatchUtil.isMatch(value, new Fix64(wanted), condition.matchType);
        }
    }
}
