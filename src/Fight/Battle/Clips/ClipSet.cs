namespace Yearlight.Battle.Clips;

/// <summary>What the clip players of fights and menus share: clips by name, and the checks of a play request.</summary>
internal sealed class ClipSet
{
    [NotState] private readonly GameMap<string, Clip> _clips = new();

    public int Count => _clips.Count;

    /// <summary>Takes the clips of an animator; of two with one name the later one counts.</summary>
    public void Take(Animator animator)
    {
        animator.PlaysItself = false;
        foreach (Clip clip in animator.Clips) _clips.Add(clip.Name, clip);
    }

    public void Clear() => _clips.Clear();

    public List<Clip> All() => _clips.Values;

    public bool Has(string? name) => !string.IsNullOrEmpty(name) && _clips.ContainsKey(name);

    public Clip? At(int index)
    {
        if (index >= 0 && index < _clips.Count) return _clips.GetByIndex(index);
        Log.Error($"getAnimateClip index:{index} error:the player has {_clips.Count} clips");
        return null;
    }

    /// <summary>A request for a clip by its name; nothing, with a warning, when there is none.</summary>
    public PlayParam? Request(string name, bool loop, PlayParamEvent? onPlayFinish)
    {
        if (!Has(name))
        {
            Log.Warning(name + "不存在");
            return null;
        }
        return Set(PlayParam.Create(name), loop, onPlayFinish);
    }

    public static PlayParam Request(Clip clip, bool loop, PlayParamEvent? onPlayFinish) => Set(PlayParam.Create(clip), loop, onPlayFinish);

    /// <summary>Another clip in the manner of the one that plays.</summary>
    public static PlayParam Continue(PlayParam? playing, string name) => Set(PlayParam.Create(name), playing?.isLoop ?? false, playing?.onPlayFinish);

    /// <summary>The clip that a request asks for; a request that cannot be played is reported and gives none.</summary>
    public Clip? Resolve(PlayParam? param)
    {
        if (param == null) return Refuse("PlayParam is null !");
        if (param.animationClip != null) return param.animationClip;
        if (string.IsNullOrEmpty(param.stateName)) return Refuse("PlayParam :: animationClip and stateName is null !");
        return _clips.TryGet(param.stateName) ?? Refuse("在Animation Controller中，未找到State:" + param.stateName);
    }

    private static PlayParam Set(PlayParam param, bool loop, PlayParamEvent? onPlayFinish)
    {
        param.isLoop = loop;
        param.onPlayFinish = onPlayFinish;
        return param;
    }

    private static Clip? Refuse(string why)
    {
        Log.Error(why);
        return null;
    }
}
