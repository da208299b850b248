using Yearlight.Battle.Effects;
using Yearlight.Data.Effects;

namespace Yearlight.Engine.Models;

/// <summary>How the fight is drawn on strong and on weak machines.</summary>
public sealed class PlatformConfigModel
{
    /// <summary>Strong machines.</summary>
    public PlatformConfigVO? WindowsConfig { get; set; }

    /// <summary>Weak ones.</summary>
    public PlatformConfigVO? AndroidConfig { get; set; }

    public PlatformConfigVO? WebGLConfig { get; set; }

    /// <summary>Applies the configuration that the player's graphics setting asks for; each time a fight was loaded.</summary>
    public void Init() => applyConfig(GlobalModel.I.gameSettingModel.volmeEffect ? WindowsConfig : AndroidConfig);

    public void applyConfig(PlatformConfigVO? config)
    {
        if (config == null) return;
        GlobalModel model = GlobalModel.I;
        EffectCtrl.lightType = config.lightType;
        model.fighterModel.defaultMaterial = config.fighterMaterial ?? model.fighterModel.defaultMaterial;
        model.fighterModel.P2Material = config.P2Material ?? model.fighterModel.P2Material;
        model.mapModel.defaultMaterial = config.mapMaterial ?? model.mapModel.defaultMaterial;
        foreach (MapMaterialDefineVO entry in EffectCtrl.DEFINE?.MapMaterials ?? [])
            entry.material = config.mapEffectMaterials.FindLast(own => own.type == entry.type)?.material ?? entry.material;
    }
}
