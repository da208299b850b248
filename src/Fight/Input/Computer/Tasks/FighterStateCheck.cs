using Yearlight.Data.Fighters;
using Yearlight.Fighters;

namespace Yearlight.Input.Computer.Tasks;

/// <summary>Whether the fighter, or its target, is in one of the named states. Unless told otherwise it fails when that is so.</summary>
public sealed class FighterStateCheck : BaseFighterCondition
{
    public bool returnFailure { get; set; } = true;
    public bool checkTargetState { get; set; }
    public bool isAir { get; set; }
    public bool isDead { get; set; }
    public bool isAttacking { get; set; }
    public bool isSkilling { get; set; }
    public bool isBishaing { get; set; }
    public bool isHurting { get; set; }
    public bool isHurtFlying { get; set; }
    public bool isDefensing { get; set; }
    public bool isFreezing { get; set; }
    public List<AllowBeHitType> allowBeHitTypes { get; set; } = [];

    protected override bool Check()
    {
        BaseFighter? subject = checkTargetState ? aICtrl.getTarget() : aICtrl.fighter;
        return (subject is FighterMain fighter && Matches(fighter)) != returnFailure;
    }

    private bool Matches(FighterMain subject)
    {
        FighterState state = subject.state;
        return (isDead && !subject.isAlive)
            || (isAttacking && state.AttackIng())
            || (isSkilling && state.SkillIng())
            || (isBishaing && state.BishaIng())
            || (isHurting && state.isHurting)
            || (isHurtFlying && state.isHurtFlying)
            || (isDefensing && state.isDefensing)
            || (isFreezing && state.actionState == FighterActionState.FREEZE)
            || (isAir && state.isInAir)
            || allowBeHitTypes.Contains(subject.isAllowBeHit);
    }
}
