using Yearlight.Data.Fighters;

namespace Yearlight.Data.Effects;

/// <summary>The effects that every fight uses, by name and by kind of hit.</summary>
public sealed class EffectDefine
{
    public EffectParam? hitFloor { get; set; }
    public EffectParam? hitFloorHeavy { get; set; }
    public EffectParam? hitFloorDown { get; set; }
    public EffectParam? ultimateSkillLite { get; set; }
    public EffectParam? ultimateSkillHeavy { get; set; }
    public EffectParam? zeltor { get; set; }
    public EffectParam? jump { get; set; }
    public EffectParam? jumpAir { get; set; }
    public EffectParam? touchFloor { get; set; }
    public EffectParam? dash { get; set; }
    public EffectParam? dashStop { get; set; }
    public EffectParam? dashAir { get; set; }
    public EffectParam? dashAirStop { get; set; }
    public EffectParam? lastHitCrash { get; set; }
    public EffectParam? walk { get; set; }
    public List<HitEffectParamVO> hitEffects { get; set; } = [];
    public List<DefenseEffectParamVO> defenseEffects { get; set; } = [];

    /// <summary>Beside the effect of the hit: a guard in the last moment, and one that breaks.</summary>
    public EffectParam? justDefense { get; set; }
    public EffectParam? breakDefense { get; set; }
    public EffectParam? buffFire { get; set; }
    public EffectParam? buffIce { get; set; }
    public EffectParam? buffThunder { get; set; }
    public EffectParam? buffPoision { get; set; }
    public EffectParam? buffPowerUp { get; set; }
    public EffectParam? buffPowerDown { get; set; }
    public EffectParam? buffSpeedUp { get; set; }
    public EffectParam? buffSpeedDown { get; set; }
    public EffectParam? buffDefenseUp { get; set; }
    public EffectParam? buffDefenseDown { get; set; }
    public EffectParam? CBS_BG { get; set; }

    /// <summary>The same behind one of the raven people.</summary>
    public EffectParam? CBS_BG_CORVAN { get; set; }
    public EffectParam? ZT_BG { get; set; }
    public EffectParam? KO_BS_BG { get; set; }
    public List<MapMaterialDefineVO> MapMaterials { get; set; } = [];
    public Template? shineLite { get; set; }
    public Template? shineMedium { get; set; }
    public Template? shineHeavy { get; set; }
    public Template? darkShineLite { get; set; }
    public Template? darkShineMedium { get; set; }
    public Template? darkShineHeavy { get; set; }
    public EffectParam? steelBody { get; set; }
    public EffectParam? steelBodyHeavy { get; set; }
    public EffectParam? hitSteelBody { get; set; }
    public EffectParam? hitSteelBodyHeavy { get; set; }
    public EffectParam? energyExplodePre { get; set; }
    public FighterEffectParam? energyExplode { get; set; }
    public EffectParam? replaceSkill { get; set; }
    public EffectParam? sellumFog { get; set; }
    public EffectParam? ghostDash { get; set; }
    public EffectParam? ghostWalk { get; set; }
    public List<VolumeEffectDefineVO> volumeEffects { get; set; } = [];
    public List<ShadowTailDefineVO> ShadowTails { get; set; } = [];

    /// <summary>Each effect with the way in which it is played.</summary>
    public IEnumerable<(EffectRunType Type, EffectParam? Effect)> All() =>
    [
        .. Of(EffectRunType.NORMAL, hitFloor, hitFloorHeavy, hitFloorDown, ultimateSkillLite, ultimateSkillHeavy, zeltor),
        .. Of(EffectRunType.NORMAL, jump, jumpAir, touchFloor, dash, dashStop, dashAir, dashAirStop, walk),
        .. Of(EffectRunType.NORMAL, justDefense, breakDefense, energyExplodePre, replaceSkill, sellumFog, ghostDash, ghostWalk),
        .. Of(EffectRunType.HIT, [lastHitCrash, hitSteelBody, hitSteelBodyHeavy, .. hitEffects.SelectMany(static hit => new[] { hit.param, hit.buff })]),
        .. Of(EffectRunType.DEFENSE, [.. defenseEffects.Select(static defense => defense.param)]),
        .. Of(EffectRunType.BUFF, buffFire, buffIce, buffThunder, buffPoision, buffPowerUp, buffPowerDown, buffSpeedUp, buffSpeedDown),
        .. Of(EffectRunType.BUFF, buffDefenseUp, buffDefenseDown, steelBody, steelBodyHeavy),
        .. Of(EffectRunType.BACKGROUND, CBS_BG, CBS_BG_CORVAN, ZT_BG, KO_BS_BG),
        .. Of(EffectRunType.VOLUME, [.. volumeEffects.Select(static volume => volume.param)]),
    ];

    public EffectParam? getHitEffect(HitType type)
    {
        foreach (HitEffectParamVO entry in hitEffects)
            if (entry.hitType == type) return entry.param;
        return null;
    }

    public EffectParam? getDefenseEffect(HitType type)
    {
        foreach (DefenseEffectParamVO entry in defenseEffects)
            if (entry.hitType == type) return entry.param;
        return null;
    }

    public EffectParam? getVolumeEffect(VolumeEffectType type) => volumeEffects.Find(entry => entry.type == type)?.param;

    public Material? getMapMaterial(MapMaterialEffectType type) => MapMaterials.Find(entry => entry.type == type)?.material;

    public Material? getShadowTailMaterial(ShadowTailType type) => ShadowTails.Find(entry => entry.type == type)?.material;

    private static IEnumerable<(EffectRunType, EffectParam?)> Of(EffectRunType type, params EffectParam?[] effects) => effects.Select(effect => (type, effect));
}
