namespace Yearlight.Data.Events;

/// <summary>What may follow now, and what happens on landing and on being hit.</summary>
public sealed class ActionEventParam : BaseEventParam
{
    /// <summary>Ends the action and does nothing else.</summary>
    public bool endAct { get; set; }

    public ActionSetMode actionSetMode { get; set; }
    public bool allowAllAction { get; set; }
    public bool allowAllAirAction { get; set; }
    public bool allowDash { get; set; }
    public bool allowJump { get; set; }
    public bool allowFace { get; set; }

    /// <summary>Actions that may follow now.</summary>
    public List<ContActionParamVO> contActions { get; set; } = [];

    /// <summary>New usual clips of action kinds.</summary>
    public List<ContActionParamVO> defaultActions { get; set; } = [];

    public List<ActionCDParamVO> actionCDs { get; set; } = [];

    /// <summary>Starts as soon as the check area touches a target.</summary>
    public DoActionVO? checkHitTargetAction { get; set; }
    public CheckHitTargetBeHitType checkHitTargetBeHitType { get; set; }

    /// <summary>A counter: a hit starts it instead of hurting.</summary>
    public DoActionVO? beHitAction { get; set; }

    public DoActionVO? touchFloorAction { get; set; }
    public CustomChecker touchFloorBreakAct { get; set; }
    public CustomChecker crossAirGround { get; set; }
}
