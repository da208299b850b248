using Yearlight.Data.Events;

namespace Yearlight.Fighters.Events.Conditions;

/// <summary>How many helpers of some kind a side has out.</summary>
public sealed class FighterEffectConditionProcesser : ConditionProcesser<FighterEffectConditionParam>
{
    private readonly List<FighterEffectMain> _helpers = [];

    protected override bool ProcessCondition(FighterEffectConditionParam param)
    {
        if (param.CheckFighterEffects.Count == 0) return false;
        HelperTests.CollectHelpers(baseFighter, _helpers);
        foreach (FighterEffectCondConfVO wanted in param.CheckFighterEffects)
            if (wanted.fighterEffectParam != null && IsMet(wanted)) return true;
        return false;
    }

    private bool IsMet(FighterEffectCondConfVO wanted)
    {
        int count = 0;
        foreach (FighterEffectMain helper in _helpers)
            if (helper.getEffectParam() == wanted.fighterEffectParam && (helper.isAlive || !wanted.checkAlive)
                && HelperTests.Does(helper, wanted.curAction, wanted.customParams)) count++;
        return count > 0 && (!wanted.checkAmount || MatchUtil.isMatch(count, wanted.amount, wanted.amountMatchType));
    }
}
