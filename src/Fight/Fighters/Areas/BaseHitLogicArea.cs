using Yearlight.Core.Bodies;
using Yearlight.Data.Fighters;
using Yearlight.Engine;
using Yearlight.Fighters.Combat;

namespace Yearlight.Fighters.Areas;

/// <summary>
/// An attack's box. It remembers the enemy areas that it touches, and after the collisions of each logic frame
/// it deals its armed hit to them.
/// </summary>
public abstract class BaseHitLogicArea : BaseLogicArea
{
    private readonly HitVO?[] _hitVODict = new HitVO?[3];
    private readonly List<BaseLogicArea> _triggerStayAreas = new(16);
    private readonly GameMap<GapKey, Fix64> _hitOtherGaps = new();
    private int _armed;

    /// <summary>The armed hit.</summary>
    public HitVO? HitVO => _hitVODict[(int)HitTag.Default];

    public HitVO? GetHitVOByTag(HitTag tag) => _hitVODict[(int)tag];

    /// <summary>Arms the area: it may strike at once, also those whom it has just struck.</summary>
    public void SetHitVO(HitTag tag, HitVO hitVO)
    {
        _hitOtherGaps.Clear();
        if (_hitVODict[(int)tag] == null) _armed++;
        HitVO.Keep(ref _hitVODict[(int)tag], hitVO);
    }

    /// <summary>The hit for one target: the first and the last strike may have their own. All of them are counted on the armed one.</summary>
    public HitVO? GetHitVO(IGameSprite? target)
    {
        if (HitVO is not { maxHits: > 1 } armed || _armed == 1) return HitVO;
        int done = armed.GetHitTimes(target);
        if (done < 1 && GetHitVOByTag(HitTag.First) is { } first) return first;
        return done >= armed.maxHits - 1 && GetHitVOByTag(HitTag.Last) is { } last ? last : armed;
    }

    public bool isHitAble() => IsActiveAndEnabled && HitVO != null;

    /// <summary>Whether the area's owner can be struck now: it has strikes left to take, and its gap is over.</summary>
    public bool IsHitArea(BaseLogicArea? area) =>
        HitVO is { } armed && armed.GetHitTimesLeft(area?.owner) > 0
        && !(TryGetGapKey(area, out GapKey key) && _hitOtherGaps.Count > 0 && _hitOtherGaps.ContainsKey(key));

    /// <summary>A hit has landed. What has next to no life is struck in every frame and not counted.</summary>
    public void HitArea(BaseLogicArea area)
    {
        if (HitVO is not { } armed || area.owner is not { } target) return;
        if (target is FighterEffectMain effect && effect.runData.hp < Fix64.Ten) return;
        armed.AddHitTimes(target);
        SetHitGap(area);
    }

    public void SetHitGap(BaseLogicArea area)
    {
        if (area.owner is not { } target) Log.Warning($"HitArea owner is null {area.Owner.Name}");
        else if (HitVO is { } armed && armed.GetHitTimesLeft(target) > 0 && TryGetGapKey(area, out GapKey key))
            _hitOtherGaps.Add(key, armed.HitGap);
    }

    /// <summary>A new list of the touched areas of one kind.</summary>
    public List<T> getTriggerStayAreas<T>() where T : BaseLogicArea => [.. _triggerStayAreas.OfType<T>()];

    public override void RenderAfter()
    {
        base.RenderAfter();
        if (GameUtils.closingStep == Fix64.Zero) return;      // a frozen fight deals no hits
        renderHit();
        if (_hitOtherGaps.Count > 0) renderHitOtherGaps(GameUtils.closingStep);
    }

    public override void ResetStatus()
    {
        base.ResetStatus();
        _triggerStayAreas.Clear();
        for (int i = 0; i < _hitVODict.Length; i++) HitVO.Keep(ref _hitVODict[i], null);
        _armed = 0;
        _hitOtherGaps.Clear();
    }

    /// <summary>Decides what touching one area means; true ends the frame's dealing.</summary>
    protected virtual bool onHitArea(BaseLogicArea area) => IsHitArea(area);

    protected override void RenderOnCollChanged(SlotOrderedSet<VUVObject> touching)
    {
        if (owner is not { } striker) return;
        for (int i = _triggerStayAreas.Count - 1; i >= 0; i--)
            if (!touching.Contains(_triggerStayAreas[i]) || !IsEnemy(_triggerStayAreas[i], striker)) _triggerStayAreas.RemoveAt(i);
        foreach (VUVObject body in touching)
            if (body is BaseLogicArea area && IsEnemy(area, striker) && !_triggerStayAreas.Contains(area)) _triggerStayAreas.Add(area);
    }

    /// <summary>Offers the hit to a body.</summary>
    protected bool hitOtherBodyArea(FighterBodyLogicArea bodyArea) =>
        GetHitVO(bodyArea.owner) is { } hit && bodyArea.beHit(hit, GetWorldBounds().ToRect());

    /// <summary>Two attacks clash and throw both attackers back, unless one is stronger by more than the limit; 0 sets none.</summary>
    protected bool hitOtherHitArea(BaseHitLogicArea other, int limitDmg)
    {
        if (GetHitVO(other.owner) is not { IngoreHitArea: false } own
            || other.HitVO is not { IngoreHitArea: false } opposing) return false;
        if (limitDmg != 0 && Fix64.Abs(own.Damage - opposing.Damage) > new Fix64(limitDmg)) return false;
        if (!other.IsHitArea(this)) return false;
        ClashRules.PushBack(owner, opposing);
        ClashRules.PushBack(opposing.owner, own);
        ClashRules.PlayEffect(own, opposing, GetWorldBounds().ToRect(), other.GetWorldBounds().ToRect());
        return true;
    }

    protected bool Touches(BaseLogicArea area) => _triggerStayAreas.Contains(area);

    private bool IsEnemy(BaseLogicArea area, IGameSprite striker) => HitVO is { indiscriminate: true }
        ? area.owner == null || area.owner != striker
        : !Kinship.SameTeam(area.owner, striker) && !Kinship.SameOwner(area.owner, striker);

    private void renderHit()
    {
        for (int i = 0; i < _triggerStayAreas.Count && owner != null && HitVO is { } armed; i++)
        {
            BaseLogicArea area = _triggerStayAreas[i];
            if (armed.GetHitTimesLeft(area.owner) > 0 && onHitArea(area)) return;
        }
    }

    private void renderHitOtherGaps(Fix64 step)
    {
        List<GapKey> keys = _hitOtherGaps.Keys;
        for (int i = 0; i < keys.Count; i++)
        {
            Fix64 left = _hitOtherGaps.Get(keys[i]) - step;
            if (left > Fix64.Zero) _hitOtherGaps.Replace(keys[i], left);
            else _hitOtherGaps.SetRemove(keys[i]);
        }
        _hitOtherGaps.RemoveSetted();
    }

    /// <summary>Names target and attacker, not areas: a struck body also blocks a clash.</summary>
    private bool TryGetGapKey(BaseLogicArea? area, out GapKey key)
    {
        bool known = area?.owner != null && HitVO?.owner != null;
        key = known ? new GapKey(area!.owner!.Id, HitVO!.owner!.Id) : default;
        return known;
    }

    private readonly record struct GapKey(SpriteId Target, SpriteId Attacker);
}
