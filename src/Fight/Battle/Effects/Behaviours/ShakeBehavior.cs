using Yearlight.Data.Effects;
using Yearlight.Engine;

namespace Yearlight.Battle.Effects.Behaviours;

/// <summary>Shakes the picture for as long as it lasts.</summary>
public sealed class ShakeBehavior : BaseEffectBehavior
{
    private ShakeStrengh _strengh;

    internal void Set(ShakeStrengh strengh) => _strengh = strengh;

    public override void Start() => Ctrl.View.doShakeStart(_strengh);

    public override bool Render(bool isActive, bool isLogicRunning) => doRender(GameUtils.fixDeltaTime);

    public override void Finish() => Ctrl.View.doShakeEnd();
}
