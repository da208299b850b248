using System.Diagnostics.CodeAnalysis;
using Yearlight.Data.Events;

namespace Yearlight.Spare.Editing;

/// <summary>The place for what a new version has to change in stored conditions. This version reads them as they are.</summary>
public static class VersionFixUtils
{
    extension(PropertyEventParam param)
    {
        /// <summary>Whether anything was changed; so answer the others.</summary>
        public bool versionFix() => fixPropertyCondition(param.spState.finishConditions);
    }

    extension(CheckConditionParam param)
    {
        public bool versionFix() => fixPropertyCondition(param.checkFighterCustomParam);
    }

    extension(FighterEffectConditionParam param)
    {
        public bool versionFix() => param.CheckFighterEffects.Count(static check => fixPropertyCondition(check.customParams)) > 0;
    }

    extension(PropertyConditionParam param)
    {
        public bool versionFix() => fixPropertyCondition(param.propertyConditions);
    }

    /// <summary>Puts each new form of a condition at the end of the list, in the place of the old one.</summary>
    public static bool fixPropertyCondition(List<PropertyConditionVO>? conditions)
    {
        bool isChanged = false;
        foreach (PropertyConditionVO old in conditions?.ToArray() ?? [])
        {
            if (!fixPropertyCondition(old, out PropertyConditionVO? replaceVO)) continue;
            conditions!.Remove(old);
            conditions.Add(replaceVO);
            isChanged = true;
        }

        return isChanged;
    }

    public static bool fixPropertyCondition(PropertyConditionVO conditionVO, [NotNullWhen(true)] out PropertyConditionVO? replaceVO)
    {
        replaceVO = null;
        return false;
    }
}
