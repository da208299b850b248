using Yearlight.Fighters.Events.Model;

namespace Yearlight.Fighters.Events;

/// <summary>
/// Lets a fighter act from its data: for each window of clip time it answers how the fighter's areas change,
/// and runs the event groups that fall into it.
/// </summary>
public sealed class FighterEventSysManager : Component
{
    private readonly List<FrameAreaCacheVO> _areas = [];
    private FighterEventSysCacher? _cacher;

    /// <summary>The fighter's event data, shared by all that are made alike.</summary>
    public FighterEventSysModel? model { get; set; }

    public BaseFighter fighter { get; private set; } = null!;

    public void Init(BaseFighter fighter)
    {
        Log.Info("FighterEventSysManager.Init");
        this.fighter = fighter;
        _cacher = new FighterEventSysCacher(model ?? new FighterEventSysModel(), []);
        _cacher.CacheAll();
    }

    /// <summary>Runs every event group of a window of clip time.</summary>
    public void DoEventsByTime(string clipName, Fix64 startTime, Fix64 endTime, bool includeEndTime)
    {
    }

    /// <summary>Runs only the property events of a window.</summary>
    public void DoPropertyEvents(string clipName, Fix64 startTime, Fix64 endTime, bool includeEndTime = false)
    {
    }

    /// <summary>How areas change in a window, both ends included; the list holds until the next call.</summary>
    public List<FrameAreaCacheVO>? GetAreasByTime(string clipName, Fix64 startTime, Fix64 endTime)
    {
        _areas.Clear();
        return _cacher?.GetAreasByTime(clipName, startTime, endTime, _areas) == true ? _areas : null;
    }

    /// <summary>The clip time of a frame label, or -1.</summary>
    public Fix64 GetFrameTime(string clipName, string label) => _cacher?.GetFrameTime(clipName, label) ?? Fix64.M1;
}
