using Yearlight.Data.Effects;
using Yearlight.Engine;

namespace Yearlight.Battle.Effects.Behaviours;

/// <summary>Dims or switches off the light of the stage.</summary>
public sealed class LightEffectBehavior : BaseEffectBehavior
{
    private LightEffectType _type;

    internal void Set(LightEffectType type) => _type = type;

    public override void Start() => Ctrl.View.doLightEffect(_type);

    public override bool Render(bool isActive, bool isLogicRunning) =>
        GameUtils.gameTimeScale != Fix64.Zero && doRender(GameUtils.fixDeltaTime);

    public override void Finish() => Ctrl.View.doLightEffect(LightEffectType.ON);
}
