using Yearlight.Engine;

namespace Yearlight.Battle.Effects.Behaviours;

/// <summary>Slows the world. It waits while a freeze runs.</summary>
public sealed class SlowDownBehavior : BaseEffectBehavior
{
    private Fix64 _timeScale = Fix64.One;

    internal void Set(float timeScale) => _timeScale = (Fix64)timeScale;

    public override void Start() => GameUtils.gameTimeScale = _timeScale;

    public override bool Render(bool isActive, bool isLogicRunning)
    {
        if (!isLogicRunning || GameUtils.gameTimeScale == Fix64.Zero) return false;
        if (isActive) GameUtils.gameTimeScale = _timeScale;
        return doRender(GameUtils.fixDeltaTime);
    }

    public override void Finish() => GameUtils.gameTimeScale = Fix64.One;
}
