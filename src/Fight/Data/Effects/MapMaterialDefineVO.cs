namespace Yearlight.Data.Effects;

/// <summary>The material of a way to draw the stage.</summary>
public sealed class MapMaterialDefineVO
{
    public MapMaterialEffectType type { get; set; }
    public Material? material { get; set; }
}
