using System.Text.Json.Serialization;
using Yearlight.Data.Effects;

namespace Yearlight.Data.Fighters;

/// <summary>What a fight needs of an assist.</summary>
public sealed class FZAssetParam : BaseFighterAssetParam
{
    /// <summary>The definition it was loaded for; set while a fight has it.</summary>
    [JsonIgnore]
    public FZBaseParam? BaseData { get; set; }

    /// <summary>Name of the clip; without it the assist cannot be hit.</summary>
    public string? hurtAnimate { get; set; }

    public EffectParam? inEffect { get; set; }
    public bool outEffectSameAsIn { get; set; }
    public EffectParam? outEffect { get; set; }
    public bool startCross { get; set; } = true;

    /// <summary>Where it appears, seen from its caller and along the caller's facing.</summary>
    public Vector2 offset { get; set; } = new(1, 0);

    public int hp { get; set; }
}
