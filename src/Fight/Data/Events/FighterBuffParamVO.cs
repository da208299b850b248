using Yearlight.Data.Effects;
using Yearlight.Data.Fighters;

namespace Yearlight.Data.Events;

/// <summary>A buff to put on or to take away.</summary>
public sealed class FighterBuffParamVO
{
    public FighterBuffAction action { get; set; }
    public BuffType type { get; set; }

    /// <summary>Its strength as text; what it means depends on the type.</summary>
    public string param { get; set; } = "";

    /// <summary>Seconds; 0 and less is 1.</summary>
    public float hold { get; set; }

    public EffectParam? customEffect { get; set; }

    [field: NonSerialized]
    internal BuffParam? RunTime { get; set; }
}
