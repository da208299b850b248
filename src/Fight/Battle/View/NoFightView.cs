using Yearlight.Battle.Audio;
using Yearlight.Battle.View.Cameras;
using Yearlight.Data.Effects;
using Yearlight.Fighters;

namespace Yearlight.Battle.View;

/// <summary>A fight that nobody watches.</summary>
public sealed class NoFightView : IFightView
{
    public CameraCtrl? cameraCtrl => null;

    public GameAudioCtrl? gameAudioCtrl => null;

    public void Init() { }

    public void Begin() { }

    public void Render() { }

    public void RenderViewLate() { }

    public void Destroy() { }

    public void hitShake(ShakeStrengh strengh) { }

    public void Tremble(IGameSprite? struck, float seconds) { }

    public void hitFloorShake(ShakeStrengh strengh) { }

    public void doShake(ShakeStrengh strengh) { }

    public void doShakeStart(ShakeStrengh strengh) { }

    public void doShakeEnd() { }

    public void doShine(ShineStrengh strengh, Vector3 pos, Colour colour, bool isDark) { }

    public void doLightEffect(LightEffectType type) { }

    public void doCameraEffect(CameraEffectVO cameraEffectVO) { }

    public void volumeEffect(in VolumeEffectVO volumeEffectVO) { }

    public void hideMap(MapHideOption layers) { }

    public void setMapMaterial(Material? material) { }

    public void tailShadow(Transform? transform, Colour colour, ShadowTailType tailType) { }

    public void endTailShadow(Transform? transform) { }

    public void SortFront(IGameSprite sprite) { }

    public void SortFront(IGameSprite front, IGameSprite back) { }

    public void SFX(SoundClip? sound, float volume) { }
}
