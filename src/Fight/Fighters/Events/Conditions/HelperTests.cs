using Yearlight.Battle;
using Yearlight.Data.Events;

namespace Yearlight.Fighters.Events.Conditions;

/// <summary>Tests on the effect fighters and assists of a side.</summary>
internal static class HelperTests
{
    /// <summary>Lists the helpers of a fighter's side, in the order in which they came.</summary>
    public static void CollectHelpers(BaseFighter fighter, List<FighterEffectMain> into)
    {
        into.Clear();
        if (fighter.getTeam() is { } team) GameCtrl.I?.spritesCtrl.getTeamSprites(team.id, into);
    }

    /// <summary>Whether a helper plays an action and meets conditions; what is empty is not asked.</summary>
    public static bool Does(FighterEffectMain helper, string action, List<PropertyConditionVO> conditions) =>
        (action == "" || helper.Actions.getDoingAction()?.ActionName == action)
        && (conditions.Count == 0 || PropertyConditionUtil.checkProperty(conditions, helper));
}
