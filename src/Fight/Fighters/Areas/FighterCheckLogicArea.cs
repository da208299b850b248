using Yearlight.Core.Bodies;
using Yearlight.Data.Fighters;

namespace Yearlight.Fighters.Areas;

/// <summary>Knows whose bodies stand in it, its own fighter's included.</summary>
public sealed class FighterCheckLogicArea : BaseLogicArea
{
    private readonly List<IGameSprite> hitTargets = new(16);

    /// <summary>Whether the target stands in the area and accepts one of these kinds of hit; an empty list asks for none.</summary>
    public bool isHitTarget(IGameSprite? target, List<AllowBeHitType>? allowBeHitTypes = null) =>
        target != null && Accepts(target, allowBeHitTypes) && hitTargets.Contains(target);

    public bool isHitAnyTarget<T>(List<T>? targets, List<AllowBeHitType>? allowBeHitTypes = null) where T : class, IGameSprite
    {
        if (targets == null || hitTargets.Count == 0) return false;
        foreach (T target in targets)
            if (isHitTarget(target, allowBeHitTypes)) return true;
        return false;
    }

    public override void ResetStatus()
    {
        base.ResetStatus();
        hitTargets.Clear();
    }

    protected override void RenderOnCollChanged(SlotOrderedSet<VUVObject> touching)
    {
        if (owner == null) return;
        hitTargets.Clear();
        foreach (VUVObject body in touching)
            if (body is FighterBodyLogicArea { owner: { } sprite }) hitTargets.Add(sprite);
    }

    private static bool Accepts(IGameSprite target, List<AllowBeHitType>? types) =>
        types is not { Count: > 0 } || types.Contains(target.allowBeHit());
}
