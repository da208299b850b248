using Yearlight.Battle;
using Yearlight.Data.Fighters;
using Yearlight.Fighters.Clips;

namespace Yearlight.Fighters.Combat;

/// <summary>
/// One hit on its way from the attacker's data to the defender's reaction. Hit area, bullet and hurt history share
/// the instance, which counts how often it has struck each target.
/// <para>
/// A running fight uses its hits again. Whoever remembers one beyond a call does so by <see cref="Keep"/>: only a hit that
/// is remembered nowhere when a logic frame ends may become another one.
/// </para>
/// </summary>
public sealed class HitVO : ISimplePoolObject
{
    private static readonly SimpleObjectPool<HitVO> Pool = new(maxPoolSize: 500, stock: 100);
    private static readonly List<HitVO> Forgotten = new(100);
    private static readonly HitVO Blank = new();

    private readonly Dictionary<SpriteId, int> _hitTimesPerTarget = new(4);
    private string? _id;
    [NotState] private int _places;
    [NotState] private bool _isPooled;

    public string id => _id ??= Guid.NewGuid().ToString();

    /// <summary>The attacker's clip and its time when the hit was armed; repeated moves are recognised by it.</summary>
    public FrameId? Name;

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

    /// <summary>A blank hit, which the fight takes back.</summary>
    public static HitVO Create()
    {
        HitVO hit = Pool.Get();
        hit._isPooled = true;
        return hit;
    }

    /// <summary>Remembers a hit, or nothing, in a place, which forgets the one that it held.</summary>
    public static void Keep(ref HitVO? place, HitVO? hit)
    {
        hit?.Keep();
        place?.Forget();
        place = hit;
    }

    /// <summary>A logic frame is over: nobody is at work on a hit that is remembered nowhere.</summary>
    public static void TakeBackForgotten()
    {
        foreach (HitVO hit in Forgotten)
            if (hit._places == 0) Pool.PutToPool(hit);
        Forgotten.Clear();
    }

    /// <summary>For lists; each call needs its <see cref="Forget"/>.</summary>
    public void Keep() => _places++;

    public void Forget()
    {
        if (--_places == 0 && _isPooled && GameCtrl.I != null) Forgotten.Add(this);
    }

    /// <param name="target">Nobody: all targets together.</param>
    public int GetHitTimes(IGameSprite? target) =>
        target == null ? hitTimes : _hitTimesPerTarget.GetValueOrDefault(target.Id);

    public int GetHitTimesLeft(IGameSprite? target) => maxHits - GetHitTimes(target);

    public void AddHitTimes(IGameSprite? target)
    {
        hitTimes++;
        if (target != null) _hitTimesPerTarget[target.Id] = GetHitTimes(target) + 1;
    }

    /// <summary>Forgets the counts of all targets; the total stays.</summary>
    public void ResetAllHitRecords() => _hitTimesPerTarget.Clear();

    /// <summary>A hit of its own with the same values, which has struck nobody yet.</summary>
    public HitVO Clone()
    {
        HitVO clone = Create();
        clone.CopyFrom(this);
        return clone;
    }

    public void Reset()
    {
        CopyFrom(Blank);
        ResetAllHitRecords();
        _id = null;
        _isPooled = false;
    }

    public override string ToString() => "HitVO_" + id;

    private void CopyFrom(HitVO other)
    {
        (Name, owner, ownerFighter, fighterState) = (other.Name, other.owner, other.ownerFighter, other.fighterState);
        (maxHits, hitTimes, HitGap, HurtTime) = (other.maxHits, other.hitTimes, other.HitGap, other.HurtTime);
        (HitType, HurtType, Damage, HitVector, hitEffect) = (other.HitType, other.HurtType, other.Damage, other.HitVector, other.hitEffect);
        (CheckDirect, CheckFaceToFace, indiscriminate) = (other.CheckDirect, other.CheckFaceToFace, other.indiscriminate);
        (BreakDefense, BreakDefenseSp, IngoreDefense) = (other.BreakDefense, other.BreakDefenseSp, other.IngoreDefense);
        (IngoreSteelBody, IngoreHitArea, targetCrossAirFloor) = (other.IngoreSteelBody, other.IngoreHitArea, other.targetCrossAirFloor);
    }
}
