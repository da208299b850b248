namespace Yearlight.Battle.Clips;

/// <summary>The window of a play in clip time, and the callbacks of its frames.</summary>
public sealed class PlayRunParam
{
    [NotState] private readonly GameMap<Fix64, PlayParamEvent> _spareFrameTimeEvents = new();
    private Fix64 _fps;
    private GameMap<int, PlayParamEvent>? _frameEvents;
    private GameMap<Fix64, PlayParamEvent>? _frameTimeEvents;

    public Fix64 startTime { get; private set; }

    /// <summary>0 and less plays to the clip's end.</summary>
    public Fix64 endTime { get; private set; }

    public void init(float fps, Fix64 startTime, Fix64 endTime)
    {
        _fps = new Fix64(fps);
        this.startTime = startTime;
        this.endTime = endTime;
    }

    /// <summary>One callback for each frame.</summary>
    public void setFrameEvent(int frame, PlayParamEvent handler) => (_frameEvents ??= new()).Add(frame, handler);

    /// <summary>All callbacks, in a map that its owner may give to any number of plays.</summary>
    public void setFrameEvents(GameMap<int, PlayParamEvent> events) => _frameEvents = events;

    /// <summary>The callbacks by clip time; the same map on every call.</summary>
    public GameMap<Fix64, PlayParamEvent>? getFrameEvents()
    {
        if (_frameEvents is not { Count: > 0 }) return null;
        if (_fps == Fix64.Zero)
        {
            Log.Warning("PlayRunParam.fps is zero");
            return null;
        }
        return _frameTimeEvents ??= ByTime(_frameEvents);
    }

    /// <summary>Only those of the play's first frame, in a new map.</summary>
    public GameMap<Fix64, PlayParamEvent>? getFirstFrameEvents()
    {
        if (getFrameEvents() is not { } all) return null;
        GameMap<Fix64, PlayParamEvent> first = new();
        foreach (Fix64 time in all.Keys)
            if (time <= startTime + Fix64.One / _fps) first.Add(time, all.Get(time));
        return first;
    }

    public void Reset()
    {
        _fps = startTime = endTime = Fix64.Zero;
        _frameEvents = null;
        _frameTimeEvents = null;
    }

    internal void TakeFrameEvents(PlayRunParam other)
    {
        _frameEvents = other._frameEvents;
        _frameTimeEvents = null;
    }

    /// <summary>The map of a former play is emptied only now: a callback that ends its play is still among them.</summary>
    private GameMap<Fix64, PlayParamEvent> ByTime(GameMap<int, PlayParamEvent> frames)
    {
        GameMap<Fix64, PlayParamEvent> times = _spareFrameTimeEvents;
        times.Clear();
        foreach (int frame in frames.Keys) times.Add(new Fix64(frame) / _fps, frames.Get(frame));
        return times;
    }
}
