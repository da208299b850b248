using Yearlight.Data.Effects;

namespace Yearlight.Data.Fighters;

/// <summary>A thing that a fighter calls up and that fights beside it: a summon, a trap, a beam.</summary>
public sealed class FighterEffectParam : BaseFighterAssetParam
{
    /// <summary>For tools: no fight asks for it.</summary>
    public string? hurtAnimate { get; set; }

    /// <summary>Played on its first frame.</summary>
    public EffectParam? inEffect { get; set; }

    public bool outEffectSameAsIn { get; set; }

    /// <summary>Played when it is removed.</summary>
    public EffectParam? outEffect { get; set; }

    public bool isApplyG { get; set; }
    public bool isCross { get; set; }
    public bool isHurtAble { get; set; }
    public int hp { get; set; }
    public bool isAllowOutMap { get; set; }
    public bool isAllowOutFloor { get; set; }
    public bool hasShadow { get; set; }
    public bool sameAsOwnerMaterial { get; set; }

    /// <summary>Runs at its owner's time scale.</summary>
    public bool sameAsOwnerRender { get; set; }

    public bool applyForceToOwner { get; set; }
}
