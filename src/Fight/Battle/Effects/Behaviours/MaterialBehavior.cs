using Yearlight.Engine;
using Yearlight.Fighters;

namespace Yearlight.Battle.Effects.Behaviours;

/// <summary>Draws one sprite with another material, counted in the fight's own time.</summary>
public sealed class MaterialBehavior : BaseEffectBehavior
{
    private IGameSprite? _target;

    public Material? Material { get; private set; }

    internal void Set(IGameSprite target, Material material)
    {
        _target = target;
        Material = material;
    }

    public override void Start() => Show(Material);

    public override bool Render(bool isActive, bool isLogicRunning)
    {
        if (isActive) Show(Material);
        return doRender(GameUtils.getFixedGameDeltaTime());
    }

    public override void Finish() => Show(_target?.OrginalMaterial);

    internal override void Forget()
    {
        _target = null;
        Material = null;
    }

    private void Show(Material? material)
    {
        if (_target?.DisplaySprite is { Exists: true }) _target.DisplayMaterial = material;
    }
}
