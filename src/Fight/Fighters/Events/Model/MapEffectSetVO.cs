using Yearlight.Battle.Effects.Data;

namespace Yearlight.Fighters.Events.Model;

/// <summary>How the stage is drawn, and which of its layers are hidden.</summary>
public sealed class MapEffectSetVO
{
    public MapMaterialEffectType mapMaterial { get; set; }
    public MapHideOption mapHideOption { get; set; }
    public float holdTime { get; set; }
}
