using Yearlight.Battle.View.Cameras;
using Yearlight.Data.Events;
using Yearlight.Engine;

namespace Yearlight.Battle.Effects.Behaviours;

/// <summary>Brings the camera close to one sprite.</summary>
public sealed class CameraEffectBehavior : BaseEffectBehavior
{
    private static readonly CameraEffectVO Resume = new(CameraEffectType.FOCUS_RESUME);

    private CameraEffectVO _cameraEffectVO;

    internal void Set(CameraEffectVO cameraEffectVO) => _cameraEffectVO = cameraEffectVO;

    public override void Start() => Ctrl.View.doCameraEffect(_cameraEffectVO);

    public override bool Render(bool isActive, bool isLogicRunning) =>
        GameUtils.gameTimeScale != Fix64.Zero && doRender(GameUtils.fixDeltaTime);

    public override void Finish() => Ctrl.View.doCameraEffect(Resume);

    internal override void Forget() => _cameraEffectVO = default;
}
