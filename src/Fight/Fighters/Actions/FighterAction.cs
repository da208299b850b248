using Yearlight.Data.Fighters;
using Yearlight.Engine;
using Yearlight.Fighters.Combat;

namespace Yearlight.Fighters.Actions;

/// <summary>
/// The action table of a fighter: what input may start right now, each with its clip, and what is allowed besides.
/// Starting any action empties it; only the events of the new clip, or the next idle, fill it again.
/// </summary>
public sealed class FighterAction
{
    /// <summary>Slots that a fighter's clips fill by their names, in the order in which idle opens them.</summary>
    private static readonly (FighterActionType Type, string Clip)[] DefaultClips =
    [
        (FighterActionType.Attack, "K1A"),
        (FighterActionType.Skill1, "KJ1A"), (FighterActionType.Skill2, "KJ2A"),
        (FighterActionType.Zhao1, "ZH1A"), (FighterActionType.Zhao2, "ZH2A"), (FighterActionType.Zhao3, "ZH3A"),
        (FighterActionType.Catch1, "THROW1A"), (FighterActionType.Catch2, "THROW2A"),
        (FighterActionType.Bisha, "BS"), (FighterActionType.BishaUp, "BS_UP"), (FighterActionType.BishaSuper, "BS_SP"),
        (FighterActionType.ZelTor, "ZT"), (FighterActionType.ZelTorW, "ZT_W"), (FighterActionType.ZelTorS, "ZT_S"),
        (FighterActionType.AttackAir, "K_AIR"), (FighterActionType.ZH_Air, "ZH_AIR"), (FighterActionType.BishaAir, "BS_AIR"),
    ];

    private static readonly FighterActionType[] GroundActions =
    [
        FighterActionType.Attack, FighterActionType.Skill1, FighterActionType.Skill2,
        FighterActionType.Zhao1, FighterActionType.Zhao2, FighterActionType.Zhao3,
        FighterActionType.Catch1, FighterActionType.Catch2,
        FighterActionType.Bisha, FighterActionType.BishaUp, FighterActionType.BishaSuper,
        FighterActionType.ZelTor, FighterActionType.ZelTorW, FighterActionType.ZelTorS,
    ];

    private static readonly FighterActionType[] AirActions =
        [FighterActionType.AttackAir, FighterActionType.ZH_Air, FighterActionType.BishaAir];

    private static readonly FighterActionType[] GuardCancels =
        [FighterActionType.Skill1, FighterActionType.Zhao2, FighterActionType.BishaSuper];

    private static readonly FighterActionType[] DashCancels =
        [FighterActionType.Bisha, FighterActionType.BishaUp, FighterActionType.BishaSuper, FighterActionType.BishaAir];

    private Dictionary<FighterActionType, FighterActionVO> _activeActions = [];
    private Dictionary<FighterActionType, FighterActionVO> _defaultActionDict = [];
    private GameMap<FighterActionType, Fix64> _actionCdMap = new();
    private List<HitVO> _actionHitHistory = new(32);
    private Fix64 _airHitCd;

    /// <summary>Limits of an air phase and costs of super moves.</summary>
    public FighterActionParamConfig paramConfig { get; private set; } = new();

    public bool allowAirMove { get; set; }
    public bool allowAirMoveUpDown { get; set; }
    public bool allowAirMoveLR { get; set; }
    public bool allowJump { get; set; }

    /// <summary>Dropping through a platform, and the fast fall.</summary>
    public bool allowJumpDown { get; set; }

    public bool allowDash { get; set; }
    public bool allowDefense { get; set; }
    public bool allowMove { get; set; }
    public bool allowFace { get; set; }

    /// <summary>Played on landing.</summary>
    public FighterActionVO touchFloor { get; set; }

    /// <summary>Landing interrupts the action being done.</summary>
    public bool touchFloorBreakAct { get; set; }

    /// <summary>Played instead of being hurt: a counter.</summary>
    public FighterActionVO hurtAction { get; set; }

    public int airHitTimes { get; set; } = 1;
    public int airDashTimes { get; set; } = 1;
    public int airJumpTimes { get; set; } = 1;

    public int bishaQi { get; set; } = 100;
    public int bishaUPQi { get; set; } = 100;
    public int bishaSUPERQi { get; set; } = 300;
    public int bishaAIRQi { get; set; } = 100;

    public void Initalize()
    {
        _defaultActionDict.Clear();
        foreach ((FighterActionType type, string clip) in DefaultClips) setDefaultAction(type, clip);
    }

    public void SetActionParamConfig(FighterActionParamConfig config)
    {
        paramConfig = config;
        airHitTimes = config.maxAirHitTimes;
        airDashTimes = config.maxAirDashTimes;
        airJumpTimes = config.maxAirJumpTimes;
        ResetQiCosts();
    }

    public void setDefaultAction(FighterActionType type, string action) => setDefaultAction(type, FighterActionVO.Create(action));

    public void setDefaultAction(FighterActionType type, FighterActionVO action) => _defaultActionDict[type] = action;

    /// <summary>Opens a slot with its default action.</summary>
    public void setActive(FighterActionType type)
    {
        if (_defaultActionDict.TryGetValue(type, out FighterActionVO action)) setActive(type, action);
        else Log.Warning($"FighterAction.setActive :: 不存在的动作类型：{type}");
    }

    public void setActive(FighterActionType type, FighterActionVO action) => _activeActions[type] = action;

    public void setInactive(FighterActionType type) => _activeActions.Remove(type);

    public void clearActive() => _activeActions.Clear();

    /// <summary>Whether the slot is open; it may still be cooling down.</summary>
    public bool isActive(FighterActionType type) => _activeActions.ContainsKey(type);

    /// <summary>The action that may start now: its slot is open and does not cool down.</summary>
    public bool TryGetActiveAction(FighterActionType type, out FighterActionVO action) =>
        _activeActions.TryGetValue(type, out action) & CDOK(type) || Nothing(out action);

    public bool CDOK(FighterActionType type) => _actionCdMap.Count == 0 || !_actionCdMap.ContainsKey(type);

    public void setCD(FighterActionType type, float time) => _actionCdMap.Add(type, (Fix64)time);

    /// <summary>Starts the pause between two air attacks, if this fighter has one.</summary>
    public void setAirHitCD()
    {
        if (paramConfig.airHitCD > 0) _airHitCd = (Fix64)paramConfig.airHitCD;
    }

    public bool AirHitCDOK() => _airHitCd <= Fix64.Zero;

    public void render() => renderCD();

    /// <summary>One logic frame; nothing cools down while the fight is frozen.</summary>
    public void renderCD()
    {
        Fix64 step = GameUtils.closingStep;
        if (step == Fix64.Zero) return;
        if (_actionCdMap.Count > 0) CoolDown(step);
        if (_airHitCd > Fix64.Zero) _airHitCd -= step;
    }

    public void AddHitHistory(HitVO hit)
    {
        hit.Keep();
        _actionHitHistory.Add(hit);
    }

    /// <summary>The hits that the current action has dealt.</summary>
    public List<HitVO> GetHitHistory() => _actionHitHistory;

    public void setAllAct()
    {
        ClearReactions();
        setAllGroundAct();
        setAllAirAct();
    }

    public void setAllGroundAct()
    {
        allowMove = allowFace = allowJump = allowJumpDown = allowDash = allowDefense = true;
        Open(GroundActions);
    }

    public void setAllAirAct()
    {
        allowJump = allowJumpDown = allowDash = true;
        Open(AirActions);
        allowAirMove = allowAirMoveLR = true;
        allowAirMoveUpDown = false;
    }

    /// <summary>Feet on the floor: a held key means the attack on the ground.</summary>
    public void closeAirAttacks()
    {
        foreach (FighterActionType type in AirActions) setInactive(type);
    }

    public void setDefenseAct()
    {
        allowJumpDown = allowDefense = true;
        Open(GuardCancels);
    }

    public void setDashAct() => Open(DashCancels);

    /// <summary>The end of a dash closes what it had opened.</summary>
    public void closeDashAct()
    {
        foreach (FighterActionType type in DashCancels) setInactive(type);
    }

    public void setTouchFloorAct() => setActive(FighterActionType.Attack);

    /// <summary>A new air phase: all its attacks, dashes and jumps are there again.</summary>
    public void resetJumpActions()
    {
        airHitTimes = paramConfig.maxAirHitTimes;
        airDashTimes = paramConfig.maxAirDashTimes;
        airJumpTimes = paramConfig.maxAirJumpTimes;
        _airHitCd = Fix64.Zero;
    }

    /// <summary>Allows nothing. What an air phase has used up, and what cools down, stays so.</summary>
    public void clearAction()
    {
        foreach (HitVO hit in _actionHitHistory) hit.Forget();
        _actionHitHistory.Clear();
        allowJump = allowJumpDown = allowDash = allowDefense = allowMove = allowFace = false;
        clearActive();
        ResetQiCosts();
        ClearReactions();
        allowAirMove = allowAirMoveUpDown = allowAirMoveLR = false;
    }

    public FighterAction Clone()
    {
        var clone = (FighterAction)MemberwiseClone();
        clone.paramConfig = paramConfig.Clone();
        clone._activeActions = new Dictionary<FighterActionType, FighterActionVO>(_activeActions);
        clone._defaultActionDict = new Dictionary<FighterActionType, FighterActionVO>(_defaultActionDict);
        clone._actionCdMap = _actionCdMap.Clone();
        clone._actionHitHistory = [];
        foreach (HitVO hit in _actionHitHistory) clone.AddHitHistory(hit);
        return clone;
    }

    private static bool Nothing(out FighterActionVO action)
    {
        action = default;
        return false;
    }

    private void Open(FighterActionType[] types)
    {
        foreach (FighterActionType type in types) setActive(type);
    }

    private void ClearReactions()
    {
        hurtAction = touchFloor = FighterActionVO.None;
        touchFloorBreakAct = false;
    }

    private void ResetQiCosts()
    {
        bishaQi = paramConfig.needBishaQi;
        bishaUPQi = paramConfig.needBishaUPQi;
        bishaSUPERQi = paramConfig.needBSUPERQi;
        bishaAIRQi = paramConfig.needBishaAIRQi;
    }

    private void CoolDown(Fix64 step)
    {
        List<FighterActionType> keys = _actionCdMap.Keys;
        for (int i = 0; i < keys.Count; i++)
        {
            Fix64 left = _actionCdMap.Get(keys[i]) - step;
            if (left <= Fix64.Zero) _actionCdMap.SetRemove(keys[i]);
            else _actionCdMap.Replace(keys[i], left);
        }
        _actionCdMap.RemoveSetted();
    }
}
