namespace Yearlight.Fighters.Data;

/// <summary>
/// One hit on its way from the attacker's data to the defender's reaction. Hit area, bullet and hurt history share
/// the instance, which counts how often it has struck each target.
/// </summary>
public sealed class HitVO
{
    private string? _id;
    private Dictionary<string, int>? _hitTimesPerTarget;

    public string id => _id ??= Guid.NewGuid().ToString();

    /// <summary>The attacker's clip and its time when the hit was armed; repeated moves are recognised by it.</summary>
    public string? Name;

    /// <summary>What strikes: a fighter, or the bullet that took the hit over.</summary>
    public IGameSprite? owner;

    /// <summary>The player fighter behind the striker; after a transformation the one that it has become, whose combo this is now.</summary>
    public FighterMain? ownerFighter
    {
        get
        {
            while (field?.Successor is { } next) field = next;
            return field;
        }
        set;
    }

    /// <summary>Strikes allowed for each target.</summary>
    public int maxHits = 1;

    /// <summary>Strikes on all targets together.</summary>
    public int hitTimes;

    /// <summary>The attacker's live state, not a copy.</summary>
    public FighterState? fighterState;

    public HitType HitType = HitType.Punch;
    public HurtType HurtType = HurtType.Hurt;
    public Fix64 HurtTime = new(0.1f);

    /// <summary>Least time between two strikes on one target.</summary>
    public Fix64 HitGap = new(0.1f);

    public Fix64 Damage;

    /// <summary>Push given to the defender, x in the striker's facing.</summary>
    public Fix64Vector2 HitVector;

    /// <summary>A guard holds only against the side it faces.</summary>
    public bool CheckDirect = true;

    /// <summary>Lands only when striker and defender face each other.</summary>
    public bool CheckFaceToFace;

    public bool BreakDefense;
    public bool BreakDefenseSp;
    public bool IngoreDefense;
    public SteelBodyType IngoreSteelBody;

    /// <summary>Neither clashes with hit areas nor is stopped by them.</summary>
    public bool IngoreHitArea;

    /// <summary>A hurt defender falls through the stage's platforms.</summary>
    public bool targetCrossAirFloor;

    /// <summary>Strikes everybody but its owner.</summary>
    public bool indiscriminate;

    public HitEffectVO hitEffect;

    public int GetHitTimes(string? targetId) =>
        string.IsNullOrEmpty(targetId) ? hitTimes : _hitTimesPerTarget?.GetValueOrDefault(targetId) ?? 0;

    public int GetHitTimesLeft(string? targetId) => maxHits - GetHitTimes(targetId);

    public void AddHitTimes(string? targetId)
    {
        hitTimes++;
        if (string.IsNullOrEmpty(targetId)) return;
        _hitTimesPerTarget ??= [];
        _hitTimesPerTarget[targetId] = GetHitTimes(targetId) + 1;
    }

    /// <summary>Forgets the counts of all targets; the total stays.</summary>
    public void ResetAllHitRecords() => _hitTimesPerTarget?.Clear();

    /// <summary>A hit of its own with the same values, which has struck nobody yet.</summary>
    public HitVO Clone()
    {
        var clone = (HitVO)MemberwiseClone();
        clone._id = null;
        clone._hitTimesPerTarget = null;
        return clone;
    }

    public override string ToString() => "HitVO_" + id;
}
