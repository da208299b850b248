using System.Numerics;
using Yearlight.Battle.Audio;
using Yearlight.Battle.View;
using Yearlight.Battle.View.Cameras;
using Yearlight.Data.Effects;
using Yearlight.Fighters;
using Yearlight.Platform.Assets;
using Yearlight.Platform.Drawing;
using Yearlight.Platform.Objects;

namespace Yearlight.Battle;

/// <summary>Writes down what a fight shows.</summary>
internal sealed class WatchedView : IFightView
{
    public List<string> Seen { get; } = [];

    public CameraCtrl? cameraCtrl => null;

    public GameAudioCtrl? gameAudioCtrl => null;

    /// <summary>What was seen since the last question.</summary>
    public string Take()
    {
        string seen = string.Join(", ", Seen);
        Seen.Clear();
        return seen;
    }

    public void Init() { }

    public void Begin() { }

    public void Render() { }

    public void RenderViewLate() { }

    public void Destroy() { }

    public void hitShake(ShakeStrengh strengh) => Note("hit", strengh, ShakeStrengh.NONE);

    public void Tremble(IGameSprite? struck, float seconds) { }

    public void hitFloorShake(ShakeStrengh strengh) => Note("floor", strengh, ShakeStrengh.NONE);

    public void doShake(ShakeStrengh strengh) => Seen.Add($"shake {strengh}");

    public void doShakeStart(ShakeStrengh strengh) => Seen.Add($"shaking {strengh}");

    public void doShakeEnd() => Seen.Add("still");

    public void doShine(ShineStrengh strengh, Vector3 pos, Colour colour, bool isDark) => Note("shine", strengh, ShineStrengh.NONE);

    public void doLightEffect(LightEffectType type) => Seen.Add($"light {type}");

    public void doCameraEffect(CameraEffectVO cameraEffectVO) => Seen.Add($"camera {cameraEffectVO.type}");

    public void volumeEffect(in VolumeEffectVO volumeEffectVO) => Seen.Add($"over {volumeEffectVO.volumeEffectType}");

    public void hideMap(MapHideOption layers) => Seen.Add($"hide {layers}");

    public void setMapMaterial(Material? material) => Seen.Add($"map {material}");

    public void tailShadow(Transform? transform, Colour colour, ShadowTailType tailType) => Seen.Add("trail");

    public void endTailShadow(Transform? transform) => Seen.Add("no trail");

    public void SortFront(IGameSprite sprite) { }

    public void SortFront(IGameSprite front, IGameSprite back) { }

    public void SFX(SoundClip? sound, float volume) => Seen.Add($"sound {sound}");

    private void Note<T>(string what, T value, T none)
    {
        if (!Equals(value, none)) Seen.Add($"{what} {value}");
    }
}
