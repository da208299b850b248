using Yearlight.Data.Fighters;

namespace Yearlight.Data.Events;

/// <summary>A mode that a fighter is in for a while: a stance, a charged form.</summary>
public sealed class FighterSpStateParamVO
{
    /// <summary>Starts it, or ends the one that runs.</summary>
    public CustomChecker Enable { get; set; }
    public SpStateTag StateTag { get; set; } = SpStateTag.DEFAULT;
    public SpActionSets spActionSets { get; set; }
    public SpHoldProperties spHoldProperties { get; set; }
    public float moveSpeedRate { get; set; } = 1;
    public float jumpPowRate { get; set; } = 1;
    public SpActionSetMode actionSetMode { get; set; } = SpActionSetMode.Replace;
    public List<ContActionParamVO> Actions { get; set; } = [];

    /// <summary>Change in each second; so are the three below.</summary>
    public int hp { get; set; }
    public int qi { get; set; }
    public int energy { get; set; }
    public int qiGhost { get; set; }

    /// <summary>Seconds; 0 and less has no limit.</summary>
    public float holdTime { get; set; }

    public List<PropertyConditionVO> finishConditions { get; set; } = [];
    public List<FighterStatusType> FinishOnStatus { get; set; } = [];
    public DoActionVO? finishAction { get; set; }
    public bool finishFighterEffectAction { get; set; }
    public FighterEffectParam? finishFighterEffectParam { get; set; }
    public CtrlEffectVO finishFighterEffectCtrlVO { get; set; } = new();

    public bool isEnable => Enable == CustomChecker.Yes;
    public bool changeSpeed => spActionSets.HasFlag(SpActionSets.ChangeSpeed);
    public bool changeJumpPower => spActionSets.HasFlag(SpActionSets.ChangeJumpPower);
    public bool allowMove => spActionSets.HasFlag(SpActionSets.AllowMove);
    public bool allowDash => spActionSets.HasFlag(SpActionSets.AllowDash);
    public bool allowJump => spActionSets.HasFlag(SpActionSets.AllowJump);
    public bool allowDefense => spActionSets.HasFlag(SpActionSets.AllowDefense);
    public bool allowAirMove => allowAirMoveLR;
    public bool allowAirMoveLR => spActionSets.HasFlag(SpActionSets.AllowAirMoveLR);
    public bool allowAirMoveUpDown => spActionSets.HasFlag(SpActionSets.AllowAirMoveUpDown);
    public bool allowFace => spActionSets.HasFlag(SpActionSets.AllowFace);
    public bool isCross => spHoldProperties.HasFlag(SpHoldProperties.Cross);
    public bool isCrossAirGround => spHoldProperties.HasFlag(SpHoldProperties.CrossAirGround);
    public bool isUnApplyG => spHoldProperties.HasFlag(SpHoldProperties.UnApplyG);
    public bool isUnHurt => spHoldProperties.HasFlag(SpHoldProperties.UnHurt);
    public bool isUnHurtButCache => spHoldProperties.HasFlag(SpHoldProperties.UnHurtButCache);
    public bool isSteelBody => spHoldProperties.HasFlag(SpHoldProperties.SteelBody);
    public bool isSuperSteelBody => spHoldProperties.HasFlag(SpHoldProperties.SuperSteelBody);
}
