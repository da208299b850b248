using Yearlight.Data.Effects;
using Yearlight.Platform.Drawing.Screen;

namespace Yearlight.Battle.View.Volumes;

/// <summary>How one picture effect looks at one strength, and how it comes and goes.</summary>
public sealed class VolumeEffectDefine
{
    public VolumeEffectType type { get; set; }
    public VolumeEffectStrengh strengh { get; set; }

    /// <summary>The screen effects that make it up, by their names; none takes the one of its type.</summary>
    public List<string> volume { get; set; } = [];

    public float weight { get; set; } = 1;
    public float fadInTime { get; set; } = 0.2f;
    public float fadOutTime { get; set; } = 0.3f;
    public float holdTime { get; set; }
    public bool ingoreTimeScale { get; set; }

    /// <summary>It spreads from the place of the request.</summary>
    public bool supportPosition { get; set; }

    /// <summary>A profile of its own for each use.</summary>
    public PostProfile MakeProfile() => new([.. (volume.Count > 0 ? volume : [NameOf(type)]).Select(name => new PostEffect(name))]);

    private static string NameOf(VolumeEffectType type) => type switch
    {
        VolumeEffectType.Glare => PostEffects.Glare,
        VolumeEffectType.Dark => PostEffects.Dark,
        VolumeEffectType.Fire => PostEffects.Fire,
        VolumeEffectType.Ice => PostEffects.Ice,
        VolumeEffectType.Water => PostEffects.Water,
        VolumeEffectType.Poison => PostEffects.Poison,
        VolumeEffectType.Invert => PostEffects.Inverted,
        VolumeEffectType.Illusion => PostEffects.Illusion,
        VolumeEffectType.Explosion => PostEffects.Explosion,
        VolumeEffectType.Blood => PostEffects.Blood,
        VolumeEffectType.Dizzy => PostEffects.Dizzy,
        VolumeEffectType.MotionBlur => PostEffects.MotionBlur,
        VolumeEffectType.BrokenGlass => PostEffects.BrokenGlass,
        VolumeEffectType.Power => PostEffects.Power,
        VolumeEffectType.TV => PostEffects.Television,
        VolumeEffectType.Pixelate => PostEffects.Pixelate,
        VolumeEffectType.Flow => PostEffects.Flow,
        _ => PostEffects.Blur,
    };
}
