using Yearlight.Data.Effects;

namespace Yearlight.Engine.Models;

/// <summary>How the fight is drawn on one class of machines.</summary>
public sealed class PlatformConfigVO
{
    public Light2DType lightType { get; set; } = Light2DType.Layered;
    public Material? fighterMaterial { get; set; }
    public Material? P2Material { get; set; }
    public Material? mapMaterial { get; set; }
    public List<MapMaterialDefineVO> mapEffectMaterials { get; set; } = [];
}
