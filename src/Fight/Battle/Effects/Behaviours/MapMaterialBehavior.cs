using Yearlight.Engine;

namespace Yearlight.Battle.Effects.Behaviours;

/// <summary>Draws the whole stage with another material.</summary>
public sealed class MapMaterialBehavior : BaseEffectBehavior
{
    private Material? _material;

    internal void Set(Material material) => _material = material;

    public override void Start() => Ctrl.View.setMapMaterial(_material);

    public override bool Render(bool isActive, bool isLogicRunning)
    {
        if (GameUtils.gameTimeScale == Fix64.Zero) return false;
        if (isActive) Ctrl.View.setMapMaterial(_material);
        return doRender(GameUtils.fixDeltaTime);
    }

    public override void Finish() => Ctrl.View.setMapMaterial(null);

    internal override void Forget() => _material = null;
}
