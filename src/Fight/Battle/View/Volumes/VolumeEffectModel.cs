using Yearlight.Data.Effects;

namespace Yearlight.Battle.View.Volumes;

/// <summary>All picture effects of the fight.</summary>
public sealed class VolumeEffectModel
{
    public List<VolumeEffectDefine> volumeEffectDefines { get; set; } = [];

    /// <summary>The effect at this strength, or else at its usual one.</summary>
    public VolumeEffectDefine? GetVolumeEffectDefine(VolumeEffectType type, VolumeEffectStrengh strengh = VolumeEffectStrengh.DEFAULT)
    {
        VolumeEffectDefine? usual = null;
        foreach (VolumeEffectDefine define in volumeEffectDefines)
        {
            if (define.type != type) continue;
            if (define.strengh == strengh) return define;
            if (define.strengh == VolumeEffectStrengh.DEFAULT) usual ??= define;
        }
        return usual;
    }

    /// <summary>Every type at its usual strength, for a game without a table of its own.</summary>
    public static VolumeEffectModel Usual() => new()
    {
        volumeEffectDefines = [.. Enum.GetValues<VolumeEffectType>().Where(type => type > VolumeEffectType.UNSET)
            .Select(type => new VolumeEffectDefine { type = type, holdTime = 0.5f, supportPosition = type == VolumeEffectType.Blur })],
    };
}
