using Yearlight.Battle.Effects;
using Yearlight.Engine;
using Yearlight.Engine.Models;
using Yearlight.Platform.Drawing.Screen;

namespace Yearlight.Battle.View.Volumes;

/// <summary>An effect over the picture that comes and goes with the effect object that carries it.</summary>
public sealed class VolumeEffectRender : Component
{
    private readonly Action<Fix64, bool> _start;
    private readonly Func<float> _end;
    private EffectMain? _effect;
    private PostVolume? _volume;
    private Fade _fade;

    /// <summary>Keeps what listens: a running fight makes nothing new for an effect that comes back.</summary>
    public VolumeEffectRender() => (_start, _end) = (StartEffect, EndEffect);

    public float inTime { get; init; } = 0.1f;
    public float outTime { get; init; } = 0.1f;

    protected override void Enabled()
    {
        _volume ??= Owner.Find<PostVolume>();
        _effect ??= Owner.Get<EffectMain>() ?? Owner.Parent?.Get<EffectMain>();
        if (_volume == null || _effect == null) return;
        _volume.IsEnabled = GlobalModel.I.gameSettingModel.volmeEffect;
        _volume.Weight = 0;
        _effect.onStart += _start;
        _effect.onEnd += _end;
    }

    protected override void Disabled()
    {
        if (_effect == null) return;
        _effect.onStart -= _start;
        _effect.onEnd -= _end;
    }

    protected override void DisplayFrame()
    {
        if (_volume == null || _fade.IsDone) return;
        _fade.Move((float)GameUtils.fixDeltaTime);
        _volume.Weight = _fade.Strength;
    }

    private void StartEffect(Fix64 holdTime, bool isHoldForever) => _fade.Start(inTime, float.MaxValue, outTime);

    /// <summary>The object is still needed while the picture fades back.</summary>
    private float EndEffect()
    {
        _fade.End(outTime);
        return outTime;
    }
}
