using Yearlight.Data.Effects;

namespace Yearlight.Data.Events;

/// <summary>A shake of the picture; <see cref="ShakeStrengh.OVER"/> ends one that holds.</summary>
public sealed class ShakeEffectSetVO
{
    public ShakeStrengh strengh { get; set; }
    public bool isHold { get; set; }
    public float holdTime { get; set; }
}
