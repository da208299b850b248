namespace Yearlight.Data.Fighters;

/// <summary>What a fighter is doing, and the flags that its controllers set and test.</summary>
public sealed class FighterState
{
    private SteelBodyType _steelBodyType;

    public FighterActionState actionState;
    public AssisterActionState assisterActionState;

    /// <summary>Armour that a buff holds, beside that of the current action.</summary>
    public SteelBodyType holdSteelBodyType;

    public bool isMoving;
    public bool isJumping;
    public bool isDefensing;
    public bool isDashing;
    public bool isHurting;
    public bool isHurtFlying;
    public bool isDefenseHiting;
    public bool isSteelHurting;
    public bool isInAir;

    /// <summary>How long the guard has been held.</summary>
    public Fix64 defenseHoldTime;

    public Fix64Vector2 airMoveLRSpeed;
    public Fix64Vector2 airMoveUDSpeed;

    /// <summary>The armour in force; setting it sets that of the current action.</summary>
    public SteelBodyType steelBodyType
    {
        get
        {
            if (_steelBodyType == SteelBodyType.Heavy || holdSteelBodyType == SteelBodyType.Heavy) return SteelBodyType.Heavy;
            return holdSteelBodyType == SteelBodyType.Lite ? SteelBodyType.Lite : _steelBodyType;
        }
        set => _steelBodyType = value;
    }

    public FighterActionType actionType => actionState switch
    {
        >= FighterActionState.ATTACK_1 and <= FighterActionState.ATTACK_6 => FighterActionType.Attack,
        FighterActionState.ATTACK_AIR => FighterActionType.AttackAir,
        FighterActionState.ZHAO_AIR => FighterActionType.ZH_Air,
        FighterActionState.SKILL_1 => FighterActionType.Skill1,
        FighterActionState.SKILL_2 => FighterActionType.Skill2,
        FighterActionState.ZHAO_1 => FighterActionType.Zhao1,
        FighterActionState.ZHAO_2 => FighterActionType.Zhao2,
        FighterActionState.ZHAO_3 => FighterActionType.Zhao3,
        FighterActionState.BISHA => FighterActionType.Bisha,
        FighterActionState.BISHA_UP => FighterActionType.BishaUp,
        FighterActionState.BISHA_SUPER => FighterActionType.BishaSuper,
        FighterActionState.BISHA_AIR => FighterActionType.BishaAir,
        _ => FighterActionType.None,
    };

    public bool AttackIng() => actionState is >= FighterActionState.ATTACK_1 and <= FighterActionState.BISHA_AIR;

    public bool SkillIng() => actionState is >= FighterActionState.SKILL_1 and <= FighterActionState.ZHAO_3;

    public bool BishaIng() => actionState is >= FighterActionState.BISHA and <= FighterActionState.BISHA_AIR;

    public bool Dashing() => actionState is FighterActionState.DASH_ING or FighterActionState.DASH_AIR_ING;

    public bool AirAttacking() =>
        actionState is FighterActionState.ATTACK_AIR or FighterActionState.ZHAO_AIR or FighterActionState.BISHA_AIR;

    /// <summary>On the floor, until it is up again.</summary>
    public bool IsLying => actionState is FighterActionState.HURT_JUST_DOWN or FighterActionState.HURT_DOWN_TAN or FighterActionState.HURT_DOWN or FighterActionState.DEAD;

    public bool Hurting() => isHurting || isHurtFlying;

    /// <summary>Clears the flags of what was going on; the action state itself stays.</summary>
    public void clear(ClearFighterStatusOption? option = null)
    {
        if (option?.clearSteelBody ?? true) _steelBodyType = SteelBodyType.None;
        isMoving = isJumping = isDefensing = isDashing = false;
        isHurting = isHurtFlying = isDefenseHiting = isSteelHurting = false;
        airMoveLRSpeed = airMoveUDSpeed = default;
    }

    public FighterState Clone() => (FighterState)MemberwiseClone();
}
