using Yearlight.Core.Bodies;
using Yearlight.Data.Fighters;

namespace Yearlight.Fighters.Areas;

/// <summary>Tells the computer which player fighters stand where one kind of action would reach them.</summary>
public sealed class AICheckArea : VUVObject
{
    private readonly List<IGameSprite> _hitTargets = new(16);

    /// <summary>The action that the box senses for.</summary>
    public FighterActionType type { get; set; }

    public IGameSprite? owner { get; set; }

    public List<IGameSprite> hitTargets => _hitTargets;

    public bool isHitTarget(IGameSprite target) => _hitTargets.Contains(target);

    public override void Init()
    {
        Owner.Layer = GameHost.I.World.Layers.Number("ai_area");
        IsCollisionAble = IsTrigger = true;
        IsStatic = false;
        tr.SetFromTransform(Transform);
        if (owner is VUVObject body) tr.Parent = body.tr;
        base.Init();
    }

    public override void OnVUVCollisionChanged()
    {
        _hitTargets.Clear();
        foreach (VUVObject touched in CollsioningList)
            if (touched is FighterBodyLogicArea { owner: FighterMain fighter } && fighter != owner && !_hitTargets.Contains(fighter))
                _hitTargets.Add(fighter);
    }
}
