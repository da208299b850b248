using Yearlight.Data.Effects;

namespace Yearlight.Data.Events;

/// <summary>How the stage is drawn, and which of its layers are hidden.</summary>
public sealed class MapEffectSetVO
{
    public MapMaterialEffectType mapMaterial { get; set; }
    public MapHideOption mapHideOption { get; set; }
    public float holdTime { get; set; }
}
