using Yearlight.Engine;

namespace Yearlight.Battle.Effects.Behaviours;

/// <summary>Stops the world, except for sprites with a time of their own. It acts from the frame in which it is added.</summary>
public sealed class FreezeBehavior : BaseEffectBehavior
{
    public override void Start() => GameUtils.gameTimeScale = Fix64.Zero;

    public override bool Render(bool isActive, bool isLogicRunning)
    {
        if (!isLogicRunning) return false;
        if (isActive) GameUtils.gameTimeScale = Fix64.Zero;
        return doRender(GameUtils.fixDeltaTime);
    }

    public override void Finish() => GameUtils.gameTimeScale = Fix64.One;
}
