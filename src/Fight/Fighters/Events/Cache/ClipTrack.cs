namespace Yearlight.Fighters.Events.Cache;

/// <summary>What happens at which times of one clip. Times are walked in the order in which they were first named.</summary>
internal sealed class ClipTrack<T>
{
    private readonly OrderedDictionary<Fix64, List<T>> _times = [];

    /// <summary>The live list of a time.</summary>
    public List<T> At(Fix64 time)
    {
        if (!_times.TryGetValue(time, out List<T>? items)) _times.Add(time, items = []);
        return items;
    }

    /// <summary>Adds everything from the start time on, up to the end time.</summary>
    public void Collect(Fix64 start, Fix64 end, bool includeEnd, List<T> into)
    {
        for (int i = 0; i < _times.Count; i++)
        {
            (Fix64 time, List<T> items) = _times.GetAt(i);
            if (time >= start && (time < end || (includeEnd && time == end))) into.AddRange(items);
        }
    }
}
