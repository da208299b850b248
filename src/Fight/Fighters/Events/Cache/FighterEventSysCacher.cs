using System.Runtime.CompilerServices;
using Yearlight.Data.Events;

namespace Yearlight.Fighters.Events.Cache;

/// <summary>
/// A fighter's event data as tables by clip and clip time. Everything is worked out once, for the first of all fighters and
/// helpers that are made alike; a logic frame only compares times.
/// </summary>
public sealed class FighterEventSysCacher(FighterEventSysModel model, IReadOnlyList<Clip> clips)
{
    private static readonly ConditionalWeakTable<FighterEventSysModel, FighterEventSysCacher> Shared = [];

    private readonly Dictionary<string, EventGroupRunVO> _eventRunGroupCache = [];
    private readonly Dictionary<(string Clip, string Label), Fix64> _frameLabelTimeCache = [];
    private readonly Dictionary<string, ClipTrack<EventGroupRunVO>> _animEventCache = [];
    private readonly Dictionary<string, ClipTrack<FrameAreaCacheVO>> _frameAreaCache = [];

    /// <summary>The tables of a model for these clips.</summary>
    public static FighterEventSysCacher Of(FighterEventSysModel model, List<Clip> clips)
    {
        if (Shared.TryGetValue(model, out FighterEventSysCacher? known) && known.HasClips(clips)) return known;
        FighterEventSysCacher made = new(model, clips);
        made.CacheAll();
        Shared.AddOrUpdate(model, made);
        return made;
    }

    public void CacheAll()
    {
        Destroy();
        CacheRunGroups();
        CacheEventAndLabels();
        CacheFrameAreas();
    }

    public EventGroupRunVO? GetEventGroup(string id) => _eventRunGroupCache.GetValueOrDefault(id);

    /// <summary>The time of a frame label; -1 when the clip does not have it.</summary>
    public Fix64 GetFrameTime(string clipName, string label) =>
        _frameLabelTimeCache.TryGetValue((clipName, label), out Fix64 time) ? time : Fix64.M1;

    /// <summary>Adds the groups of a window of clip time; false when the clip has no events at all.</summary>
    public bool GetEventsByTime(string clipName, Fix64 startTime, Fix64 endTime, bool includeEndTime, List<EventGroupRunVO> into)
    {
        if (!_animEventCache.TryGetValue(clipName, out ClipTrack<EventGroupRunVO>? track)) return false;
        track.Collect(startTime, endTime, includeEndTime, into);
        return true;
    }

    /// <summary>Adds the area keys of a window, both ends included; false when the clip moves no areas.</summary>
    public bool GetAreasByTime(string clipName, Fix64 startTime, Fix64 endTime, List<FrameAreaCacheVO> into)
    {
        if (!_frameAreaCache.TryGetValue(clipName, out ClipTrack<FrameAreaCacheVO>? track)) return false;
        track.Collect(startTime, endTime, includeEnd: true, into);
        return true;
    }

    public void Destroy()
    {
        _eventRunGroupCache.Clear();
        _frameLabelTimeCache.Clear();
        _animEventCache.Clear();
        _frameAreaCache.Clear();
    }

    private bool HasClips(List<Clip> others)
    {
        if (clips.Count != others.Count) return false;
        for (int i = 0; i < others.Count; i++)
            if (clips[i] != others[i]) return false;
        return true;
    }

    private void CacheRunGroups()
    {
        foreach (EventParamGroup group in model.eventParams)
        {
            if (EventGroupRunVO.Of(group) is not { } run) continue;
            if (!_eventRunGroupCache.TryAdd(run.id, run)) Log.Error("group.id existed! " + run.id);
            run.actParams.ForEach(EventParamUtil.Prepare);
            run.elseParams.ForEach(EventParamUtil.Prepare);
        }
    }

    private void CacheEventAndLabels()
    {
        foreach (Clip clip in clips)
            foreach (ClipMarker marker in clip.Markers)
            {
                if (marker.Function == "doDefine") CacheLabel(clip, marker);
                if (marker.Function == "doEvent" && GetEventGroup(marker.Text) is { } group) CacheEvent(clip, new Fix64(marker.Time), group);
            }
    }

    private void CacheLabel(Clip clip, ClipMarker marker)
    {
        if (marker.Text == "" || model.GetDefine(marker.Text) is not { } define) return;
        if (!_frameLabelTimeCache.TryAdd((clip.Name, define.frameLabel), new Fix64(marker.Time)))
            Log.Error($"帧标签重复：{clip.Name} : {define.frameLabel}");
    }

    private void CacheEvent(Clip clip, Fix64 time, EventGroupRunVO group)
    {
        if (!_animEventCache.TryGetValue(clip.Name, out ClipTrack<EventGroupRunVO>? track))
            _animEventCache.Add(clip.Name, track = new ClipTrack<EventGroupRunVO>());
        track.At(time).Add(group);
        if (group.advanceSet is { isStayClip: true, stayFrames: >= 0 }) CacheRepeats(clip, time, group, track);
    }

    /// <summary>Copies of a group on the clip's frames after its marker.</summary>
    private static void CacheRepeats(Clip clip, Fix64 time, EventGroupRunVO group, ClipTrack<EventGroupRunVO> track)
    {
        if (clip.FrameRate <= 0)
        {
            Log.Error($"The clip {clip.Name} has no frame rate: the group {group.id} runs only once.");
            return;
        }

        int stay = group.advanceSet.stayFrames, gap = group.advanceSet.stayFrameGap, passed = 0;
        int count = stay > 0 ? stay : (int)(clip.Length * clip.FrameRate) - 1;
        Fix64 step = new(1 / clip.FrameRate), limit = new(clip.Length);
        for (int i = 0; i < count; i++)
        {
            time += step;
            if (time >= limit) return;
            if (++passed < gap) continue;
            passed = 0;
            track.At(time).Add(group);
        }
    }

    private void CacheFrameAreas()
    {
        foreach (FrameAreaCollection collection in model.frameAreas)
            if (collection.frameAreas.Count > 0 && !_frameAreaCache.TryAdd(collection.clipName, TrackOf(collection)))
                Log.Error($"The clip {collection.clipName} has two collections of frame areas; the first one counts.");
    }

    /// <summary>An area's keys that switch it on stand before those that switch it off, so within one window the latter win.</summary>
    private static ClipTrack<FrameAreaCacheVO> TrackOf(FrameAreaCollection collection)
    {
        var track = new ClipTrack<FrameAreaCacheVO>();
        foreach (FrameAreaParam area in collection.frameAreas)
        {
            AreaType type = TypeOf(area.areaName);
            if (type == AreaType.UNKNOWN)
            {
                Log.Error("CacheFrameAreas 未知区域类型：" + area.areaName);
                continue;
            }

            foreach (FrameAreaProp key in area.enableList) Put(track, key.time, FrameAreaCacheVO.On(type, key));
            foreach (float time in area.disableTimeList) Put(track, time, FrameAreaCacheVO.Off(type));
        }

        return track;
    }

    /// <summary>An area has one key at a time: the last one, in the place of the first.</summary>
    private static void Put(ClipTrack<FrameAreaCacheVO> track, float time, FrameAreaCacheVO key)
    {
        List<FrameAreaCacheVO> keys = track.At(new Fix64(time));
        int place = keys.FindIndex(known => known.type == key.type);
        if (place < 0) keys.Add(key);
        else keys[place] = key;
    }

    private static AreaType TypeOf(string areaName) => areaName switch
    {
        "hitArea" => AreaType.HIT,
        "checkArea" => AreaType.CHECK,
        "aimArea" => AreaType.AIM,
        "bodyArea" => AreaType.BODY,
        _ => AreaType.UNKNOWN,
    };
}
