using Yearlight.Battle.Audio;
using Yearlight.Battle.Effects;
using Yearlight.Battle.Stage;
using Yearlight.Battle.View.Cameras;
using Yearlight.Battle.View.Lights;
using Yearlight.Battle.View.Volumes;
using Yearlight.Data.Effects;
using Yearlight.Data.Events;
using Yearlight.Engine.Models;
using Yearlight.Fighters;
using Yearlight.Input;
using Yearlight.Platform.Drawing.Figures;

namespace Yearlight.Battle.View;

/// <summary>Shows a fight: camera, lights, flashes, effects over the picture, sounds and rumbling pads.</summary>
public sealed class FightView(CameraCtrl camera, GameAudioCtrl audio, GameLightCtrl lights, VolumeEffectManager volumes) : IFightView
{
    private const float ShakeFade = 0.3f;

    private static readonly Colour DimmedStage = new(0.3f, 0.3f, 0.3f);
    private static readonly Colour DarkStage = new(0.1f, 0.1f, 0.1f);

    private readonly DrawOrder _order = new();

    public CameraCtrl cameraCtrl => camera;

    public GameAudioCtrl gameAudioCtrl => audio;

    private static MapAssetSprite? Map => GameCtrl.I?.spritesCtrl?.map?.mapSprite;

    public void Init() => lights.Init();

    public void Begin()
    {
        camera.resumeFocus();
        volumes.Init();
        if (Map is { } map) lights.SetMainLightColor(map.mainLightColor);
    }

    public void Render()
    {
        camera.RenderLogic();
        volumes.Render();
    }

    public void RenderViewLate()
    {
        camera.RenderCamera();
        volumes.RenderView();
    }

    public void Destroy() => _order.Clear();

    public void hitShake(ShakeStrengh strengh)
    {
        if (strengh == ShakeStrengh.NONE) return;
        Rumble(strengh);
        doShake(strengh);
        if (strengh == ShakeStrengh.HEAVY) Map?.Stir();
    }

    public void Tremble(IGameSprite? struck, float seconds) => struck?.DisplaySprite?.Find<FigureRenderer>()?.Tremble(seconds);

    public void hitFloorShake(ShakeStrengh strengh)
    {
        if (strengh == ShakeStrengh.NONE) return;
        Rumble(strengh);
        if (strengh <= ShakeStrengh.HEAVY) camera.mainCamera.Shake((int)strengh + 2);
    }

    public void doShake(ShakeStrengh strengh)
    {
        if (strengh is > ShakeStrengh.NONE and <= ShakeStrengh.HEAVY) camera.mainCamera.Shake((int)strengh - 1);
    }

    public void doShakeStart(ShakeStrengh strengh)
    {
        if (strengh is > ShakeStrengh.NONE and <= ShakeStrengh.HEAVY) camera.mainCamera.ShakeOn(strengh == ShakeStrengh.HEAVY ? 1 : 0);
    }

    public void doShakeEnd() => camera.mainCamera.StopShake(ShakeFade);

    public void doShine(ShineStrengh strengh, Vector3 pos, Colour colour, bool isDark)
    {
        if (strengh == ShineStrengh.NONE || !GlobalModel.I.gameSettingModel.baseLight) return;
        SceneObject? flash = GameCtrl.I.CreateGameObjectFromPrefab(EffectConst.PREFIX_SHINE, FlashOf(strengh, isDark), pos, usePool: true);
        if (flash == null) return;
        foreach (Component part in flash.Components) (part as IShineView)?.setColor(colour, isDark);
    }

    public void doLightEffect(LightEffectType type)
    {
        if (Map is not { } map) return;
        switch (type)
        {
            case LightEffectType.DARK or LightEffectType.DARK_BG:
                map.SetColor(DimmedStage);
                break;
            case LightEffectType.OFF:
                map.TurnLights(false);
                map.SetColor(DarkStage);
                break;
            case LightEffectType.ON:
                map.TurnLights(true);
                map.ResumeColor();
                break;
        }
    }

    public void doCameraEffect(CameraEffectVO cameraEffectVO)
    {
        if (cameraEffectVO.type == CameraEffectType.FOCUS_RESUME) camera.resumeFocus();
        else if (cameraEffectVO is { type: CameraEffectType.FOCUS_ONE, target: { } target })
            camera.focusOne(target.GetTransform(), new CameraFocusOneConfig(cameraEffectVO));
    }

    public void volumeEffect(in VolumeEffectVO volumeEffectVO) => volumes.doEffect(volumeEffectVO);

    public void hideMap(MapHideOption layers)
    {
        if (Map is not { } map) return;
        MapAssetSprite.setTransformVisible(!layers.HasFlag(MapHideOption.Front), map.front);
        MapAssetSprite.setTransformVisible(!layers.HasFlag(MapHideOption.Back), map.back);
        MapAssetSprite.setTransformVisible(!layers.HasFlag(MapHideOption.BG), map.bg);
        MapAssetSprite.setTransformVisible(!layers.HasFlag(MapHideOption.Main), map.main);
    }

    public void setMapMaterial(Material? material)
    {
        if (material == null) Map?.ResumeMaterial();
        else Map?.SetMaterial(material);
    }

    public void tailShadow(Transform? transform, Colour colour, ShadowTailType tailType)
    {
        if (transform?.Owner.Get<SpriteTrail>() is not { } trail) return;
        float alpha = colour.A == 0 ? 0.4f : colour.A;
        trail.LifeColour = colour.WithAlpha(alpha < 0.05f ? 0 : alpha);
        if (EffectCtrl.DEFINE?.getShadowTailMaterial(tailType) is { } material) trail.ReplaceMaterial(material);
        else trail.RestoreMaterial();
        trail.IsOn = true;
    }

    public void endTailShadow(Transform? transform) => transform?.Owner.Get<SpriteTrail>()?.IsOn = false;

    public void SortFront(IGameSprite sprite) => _order.SortFront(sprite);

    public void SortFront(IGameSprite front, IGameSprite back) => _order.SortFront(front, back);

    public void SFX(SoundClip? sound, float volume) => audio.SFX(sound, volume);

    private static Template? FlashOf(ShineStrengh strengh, bool isDark) => (strengh, isDark) switch
    {
        (ShineStrengh.LITE, false) => EffectCtrl.DEFINE?.shineLite,
        (ShineStrengh.MEDIUM, false) => EffectCtrl.DEFINE?.shineMedium,
        (ShineStrengh.HEAVY, false) => EffectCtrl.DEFINE?.shineHeavy,
        (ShineStrengh.LITE, true) => EffectCtrl.DEFINE?.darkShineLite,
        (ShineStrengh.MEDIUM, true) => EffectCtrl.DEFINE?.darkShineMedium,
        (ShineStrengh.HEAVY, true) => EffectCtrl.DEFINE?.darkShineHeavy,
        _ => null,
    };

    private static void Rumble(ShakeStrengh strengh)
    {
        if (GameCtrl.I?.getGameModeCtrl()?.GetInputs() is not { } inputs) return;
        foreach (IInput input in inputs) input?.Shake(strengh);
    }
}
