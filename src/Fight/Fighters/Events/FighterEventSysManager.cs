using Yearlight.Battle;
using Yearlight.Data.Events;
using Yearlight.Data.Fighters;
using Yearlight.Fighters.Events.Cache;
using Yearlight.Fighters.Events.Conditions;
using Yearlight.Fighters.Events.Processors;
using Yearlight.Fighters.Targets;

namespace Yearlight.Fighters.Events;

/// <summary>
/// Lets a fighter act from its data: for each window of clip time it answers how the fighter's areas change, and runs the event
/// groups that fall into it, here or with the fighters that they are aimed at. A group may set off others before it is done.
/// </summary>
public sealed class FighterEventSysManager : Component
{
    private readonly List<FrameAreaCacheVO> _areas = new(16);
    private readonly ListStack<EventGroupRunVO> _windows = new();
    private readonly ListStack<FighterEffectMain> _teams = new();
    private readonly List<EventGroupRunVO> _running = new(8);
    [NotState] private FighterEventSysCacher? _cacher;
    private EventProcessManager _processManager = null!;
    private ConditionProcessManager _conditionProcessManager = null!;

    /// <summary>The fighter's event data, shared by all that are made alike.</summary>
    public FighterEventSysModel? model { get; set; }

    public BaseFighter fighter { get; private set; } = null!;

    /// <summary>Prepares the data for a fighter whose clips are there.</summary>
    public void Init(BaseFighter fighter)
    {
        Log.Info("FighterEventSysManager.Init");
        this.fighter = fighter;
        _cacher = FighterEventSysCacher.Of(model ?? new FighterEventSysModel(), fighter.MC?.getAllAnimates() ?? []);
        _processManager = new EventProcessManager(fighter);
        _conditionProcessManager = new ConditionProcessManager(fighter);
    }

    /// <summary>Runs every event group of a window of clip time. Which ones is settled before the first one runs.</summary>
    public void DoEventsByTime(string clipName, Fix64 startTime, Fix64 endTime, bool includeEndTime)
    {
        List<EventGroupRunVO> groups = _windows.Take();
        _cacher?.GetEventsByTime(clipName, startTime, endTime, includeEndTime, groups);
        for (int i = 0; i < groups.Count; i++) DoEvent(groups[i]);
        _windows.Return(groups);
    }

    /// <summary>Runs only the property events that a window has for the fighter itself.</summary>
    public void DoPropertyEvents(string clipName, Fix64 startTime, Fix64 endTime, bool includeEndTime = false)
    {
        List<EventGroupRunVO> groups = _windows.Take();
        _cacher?.GetEventsByTime(clipName, startTime, endTime, includeEndTime, groups);
        for (int i = 0; i < groups.Count; i++)
            if (groups[i].advanceSet.executeTargetType == ExecuteTargetType.SELF) ExecuteEvent(groups[i], typeof(PropertyEventParam));
        _windows.Return(groups);
    }

    /// <summary>How areas change in a window, both ends included; the list holds until the next call.</summary>
    public List<FrameAreaCacheVO>? GetAreasByTime(string clipName, Fix64 startTime, Fix64 endTime)
    {
        _areas.Clear();
        return _cacher?.GetAreasByTime(clipName, startTime, endTime, _areas) == true ? _areas : null;
    }

    /// <summary>The clip time of a frame label, or -1.</summary>
    public Fix64 GetFrameTime(string clipName, string label) => _cacher?.GetFrameTime(clipName, label) ?? Fix64.M1;

    public EventGroupRunVO? getCachedEvent(string id) => _cacher?.GetEventGroup(id);

    /// <summary>Runs a group with whomever it is aimed at; with nobody there nothing happens.</summary>
    public void DoEvent(EventGroupRunVO group)
    {
        switch (group.advanceSet.executeTargetType)
        {
            case ExecuteTargetType.SELF:
                ExecuteEvent(group);
                break;
            case ExecuteTargetType.FZ:
                ExecuteInTeam(group, FighterEffectMain.EffectType.辅助, null);
                break;
            case ExecuteTargetType.OWNER:
                executeTargetEvent(fighter.getCtrl<FighterOwnerCtrl>()?.getOwnerFighter(), group);
                break;
            case ExecuteTargetType.FIGHTER_EFFECT:
                ExecuteInTeam(group, FighterEffectMain.EffectType.特效, group.advanceSet.executeTarget);
                break;
            case ExecuteTargetType.TARGET:
                executeTargetEvent(fighter.Targets.getCurrentTargetFighter(), group);
                break;
        }
    }

    /// <summary>
    /// Runs a group on this fighter: its actions, or what it has for the case that its conditions fail.
    /// Data in which a group leads back to itself would never end: the repeat is left out.
    /// </summary>
    public void ExecuteEvent(EventGroupRunVO group, Type? limitType = null)
    {
        if (_running.Contains(group))
        {
            group.ReportCycle();
            return;
        }

        _running.Add(group);
        try
        {
            bool holds = !group.DoConditions || _conditionProcessManager.ProcessCondition(group.conditionParams, group.conditionLogicType);
            _processManager.ProcessEvent(holds ? group.actParams : group.elseParams, limitType);
        }
        finally
        {
            _running.RemoveAt(_running.Count - 1);
        }
    }

    /// <summary>Runs a group with another fighter's eyes and hands.</summary>
    public static void executeTargetEvent(BaseFighter? fighter, EventGroupRunVO group)
    {
        if (fighter is { Exists: true }) fighter.assetSprite?.FighterEventSysManager?.ExecuteEvent(group);
    }

    protected override void Destroyed() => _cacher = null;

    private void ExecuteInTeam(EventGroupRunVO group, FighterEffectMain.EffectType type, FighterEffectParam? definition)
    {
        if (fighter.getTeam() is not { } team || GameCtrl.I?.spritesCtrl is not { } sprites) return;
        List<FighterEffectMain> helpers = _teams.Take();
        sprites.getTeamSprites(team.id, helpers);
        for (int i = 0; i < helpers.Count; i++)
            if (helpers[i].effectType == type && (definition == null || helpers[i].getEffectParam() == definition)) executeTargetEvent(helpers[i], group);
        _teams.Return(helpers);
    }
}
