using Yearlight.Battle.Effects.Behaviours;
using Yearlight.Battle.View.Cameras;
using Yearlight.Data.Effects;
using Yearlight.Data.Events;
using Yearlight.Fighters;

namespace Yearlight.Battle.Effects;

/// <summary>Timed changes of the whole fight, and shakes and flashes.</summary>
public sealed partial class EffectCtrl
{
    /// <summary>Stops the world for some seconds; 0 and less does nothing.</summary>
    public void freeze(float holdTime)
    {
        if (holdTime > 0) _effectBehaviorManager.AddBehavior(_effectBehaviorManager.Take<FreezeBehavior>(holdTime));
    }

    /// <summary>Stops the world until <see cref="resumeFreeze"/>.</summary>
    public void freeze() => _effectBehaviorManager.AddBehavior(_effectBehaviorManager.Take<FreezeBehavior>(0));

    /// <summary>Ends every freeze.</summary>
    public void resumeFreeze() => _effectBehaviorManager.StopAndRemoveBehavior<FreezeBehavior>();

    /// <summary>Slow motion, with a blurred stage.</summary>
    public void slowDown(float holdTime, float timeScale)
    {
        SlowDownBehavior behavior = _effectBehaviorManager.Take<SlowDownBehavior>(holdTime);
        behavior.Set(timeScale);
        _effectBehaviorManager.AddBehavior(behavior);
        View.volumeEffect(new VolumeEffectVO(VolumeEffectType.Blur, VolumeEffectStrengh.DEFAULT, VolumeLayer.MAP) { holdTime = holdTime });
    }

    public void stopSlowDown() => _effectBehaviorManager.StopAndRemoveBehavior<SlowDownBehavior>();

    /// <summary>Shakes for some seconds; 0 until <see cref="stopShake"/>.</summary>
    public void startShake(ShakeStrengh strengh, float holdTime)
    {
        ShakeBehavior behavior = _effectBehaviorManager.Take<ShakeBehavior>(holdTime);
        behavior.Set(strengh);
        _effectBehaviorManager.AddBehavior(behavior);
    }

    public void stopShake() => _effectBehaviorManager.StopAndRemoveBehavior<ShakeBehavior>();

    public void shake(ShakeStrengh strengh) => View.doShake(strengh);

    public void hitShake(ShakeStrengh strengh) => View.hitShake(strengh);

    public void hitFloorShake(ShakeStrengh strengh) => View.hitFloorShake(strengh);

    public void shine(ShineStrengh strengh, Vector3 pos, Colour colour, bool isDark) => View.doShine(strengh, pos, colour, isDark);

    /// <summary>Changes the stage's light for some seconds; 0 until it is resumed.</summary>
    public void lightEffect(LightEffectType type, float holdTime)
    {
        if (type == LightEffectType.None) return;
        if (type == LightEffectType.ON)
        {
            resumeLightEffect();
            return;
        }

        LightEffectBehavior behavior = _effectBehaviorManager.Take<LightEffectBehavior>(holdTime);
        behavior.Set(type);
        _effectBehaviorManager.AddUniqueBehavior(behavior);
    }

    public void resumeLightEffect() => _effectBehaviorManager.StopAndRemoveBehavior<LightEffectBehavior>();

    /// <summary>Brings the camera to one sprite, or back to all.</summary>
    public void cameraEffect(CameraEffectVO cameraEffectVO)
    {
        if (cameraEffectVO.type == CameraEffectType.FOCUS_RESUME)
        {
            resumeCameraEffect();
        }
        else if (cameraEffectVO.type == CameraEffectType.FOCUS_ONE && cameraEffectVO.target?.GetTransform() != null)
        {
            CameraEffectBehavior behavior = _effectBehaviorManager.Take<CameraEffectBehavior>(cameraEffectVO.holdTime);
            behavior.Set(cameraEffectVO);
            _effectBehaviorManager.AddUniqueBehavior(behavior);
        }
    }

    public void resumeCameraEffect() => _effectBehaviorManager.StopAndRemoveBehavior<CameraEffectBehavior>();

    /// <summary>Hides layers of the stage for some seconds; 0 until they are restored.</summary>
    public void MapHiding(MapHideOption option, float holdTime)
    {
        if (option == MapHideOption.Restore)
        {
            _effectBehaviorManager.StopAndRemoveBehavior<MapHideBehavior>();
            return;
        }

        MapHideBehavior behavior = _effectBehaviorManager.Take<MapHideBehavior>(holdTime);
        behavior.Set(option);
        _effectBehaviorManager.AddBehavior(behavior);
    }

    /// <summary>Retired: old event data may still ask for it.</summary>
    public void MapMaterial(MapMaterialEffectType type, float holdTime) => Log.Warning("MapMaterial 已弃用！");

    private void Focus(IGameSprite target, bool ignoreBounds = false) =>
        cameraEffect(new CameraEffectVO(CameraEffectType.FOCUS_ONE, target) { ingoreBounds = ignoreBounds });
}
