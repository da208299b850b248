using Yearlight.Battle.View;
using Yearlight.Battle.View.Volumes;
using Yearlight.Data.Effects;
using Yearlight.Engine;
using Yearlight.Platform.Drawing.Screen;

namespace Yearlight.Spare.Battle;

/// <summary>An earlier effect over the picture, which makes an object of its own and always follows the fight's time.</summary>
public sealed class VolumeEffectMainBak
{
    private SceneObject? _object;
    private PostVolume _volume = new();
    private Fade _fade;

    public VolumeEffectDefine? define { get; private set; }

    public VolumeLayer layer { get; private set; }

    public bool isRendering { get; private set; }

    public void Init(VolumeEffectDefine define, int priority, SceneObject parent, VolumeLayer layer)
    {
        (this.define, this.layer) = (define, layer);
        _volume = new PostVolume { Profile = define.MakeProfile(), Priority = priority, Weight = 0, OnlyStage = layer == VolumeLayer.MAP };
        _object = parent.AddChild(new SceneObject("VolumeEffectMain", _volume));
    }

    /// <summary>From the beginning; above 0 the time replaces that of the definition.</summary>
    public void StartEffect(float holdTime)
    {
        if (define == null) return;
        _fade.Start(define.fadInTime, holdTime > 0 ? holdTime : define.holdTime, define.fadOutTime);
        isRendering = true;
    }

    public void StopEffect()
    {
        RenderFinish();
        _object?.Destroy();
        _object = null;
    }

    /// <summary>One display frame; true when it is over.</summary>
    public bool Render()
    {
        if (!isRendering || define == null) return false;
        _fade.Move(GameUtils.getGameDeltaTime());
        _volume.Weight = _fade.Strength * define.weight;
        if (_fade.IsDone) RenderFinish();
        return _fade.IsDone;
    }

    /// <summary>Where on the picture it spreads from, 0 to 1.</summary>
    public void SetPos(Vector2 viewport)
    {
        foreach (PostEffect effect in _volume.Profile?.Effects ?? []) effect.Centre = viewport;
    }

    public void RenderFinish()
    {
        isRendering = false;
        _volume.Weight = 0;
    }
}
