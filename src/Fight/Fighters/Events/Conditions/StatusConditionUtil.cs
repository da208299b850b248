using Yearlight.Data.Events;
using Yearlight.Data.Fighters;

namespace Yearlight.Fighters.Events.Conditions;

/// <summary>Tells what a fighter is doing in the words of its data.</summary>
public static class StatusConditionUtil
{
    /// <summary>Whether any of them is the case.</summary>
    public static bool checkFighterStatus(BaseFighter? target, List<FighterStatusType> status)
    {
        for (int i = 0; i < status.Count; i++)
            if (target != null && checkFighterStatus(target, status[i])) return true;
        return false;
    }

    public static bool checkFighterStatus(BaseFighter target, FighterStatusType status)
    {
        FighterState state = target.state;
        return status switch
        {
            FighterStatusType.Normal => state.actionState == FighterActionState.NORNAL,
            FighterStatusType.Stiff => state.actionState == FighterActionState.FREEZE,
            FighterStatusType.Hurt => state.Hurting(),
            FighterStatusType.Attacking => state.AttackIng(),
            FighterStatusType.Skill => state.SkillIng(),
            FighterStatusType.Super => state.BishaIng(),
            FighterStatusType.KnockedFlying => state.isHurtFlying,
            FighterStatusType.Guarding => state.isDefensing,
            FighterStatusType.Jumping => state.actionState == FighterActionState.JUMP_ING,
            FighterStatusType.Dashing => state.Dashing(),
            FighterStatusType.Walking => state.actionState == FighterActionState.WALK,
            _ => false,
        };
    }
}
