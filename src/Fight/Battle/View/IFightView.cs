using Yearlight.Battle.Audio;
using Yearlight.Battle.View.Cameras;
using Yearlight.Data.Effects;
using Yearlight.Fighters;

namespace Yearlight.Battle.View;

/// <summary>
/// Everything of a fight that is only seen, heard or felt. The fight calls it and never asks it for anything that decides,
/// so it runs the same with <see cref="NoFightView"/>, without picture and sound.
/// </summary>
public interface IFightView
{
    /// <summary>Absent when nobody watches.</summary>
    CameraCtrl? cameraCtrl { get; }

    /// <summary>Absent when nobody listens.</summary>
    GameAudioCtrl? gameAudioCtrl { get; }

    /// <summary>Before the mode builds the fight.</summary>
    void Init();

    /// <summary>The mode has built stage and fighters.</summary>
    void Begin();

    /// <summary>After each logic frame, also one that did not run.</summary>
    void Render();

    /// <summary>After everything else of a display frame.</summary>
    void RenderViewLate();

    void Destroy();

    /// <summary>A hit shakes picture and pads.</summary>
    void hitShake(ShakeStrengh strengh);

    /// <summary>Who is struck trembles on the spot.</summary>
    void Tremble(IGameSprite? struck, float seconds);

    /// <summary>A fighter hits the floor.</summary>
    void hitFloorShake(ShakeStrengh strengh);

    /// <summary>One short shake of the picture.</summary>
    void doShake(ShakeStrengh strengh);

    /// <summary>Shakes until <see cref="doShakeEnd"/>.</summary>
    void doShakeStart(ShakeStrengh strengh);

    void doShakeEnd();

    /// <summary>A flash of light at a place.</summary>
    void doShine(ShineStrengh strengh, Vector3 pos, Colour colour, bool isDark);

    /// <summary>Changes the light of the stage.</summary>
    void doLightEffect(LightEffectType type);

    /// <summary>Looks at one sprite, or at all fighters again.</summary>
    void doCameraEffect(CameraEffectVO cameraEffectVO);

    /// <summary>Asks for an effect over the whole picture.</summary>
    void volumeEffect(in VolumeEffectVO volumeEffectVO);

    /// <summary>Shows all layers of the stage but these.</summary>
    void hideMap(MapHideOption layers);

    /// <summary>Draws the stage with a material; none gives it its own back.</summary>
    void setMapMaterial(Material? material);

    /// <summary>A trail of afterimages behind a body.</summary>
    void tailShadow(Transform? transform, Colour colour, ShadowTailType tailType);

    void endTailShadow(Transform? transform);

    /// <summary>Puts a sprite in front of everything that came before it.</summary>
    void SortFront(IGameSprite sprite);

    /// <summary>Puts one sprite in front of another one.</summary>
    void SortFront(IGameSprite front, IGameSprite back);

    /// <summary>A short sound.</summary>
    void SFX(SoundClip? sound, float volume);
}
