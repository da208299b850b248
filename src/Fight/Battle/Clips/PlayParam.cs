namespace Yearlight.Battle.Clips;

/// <summary>A request to play a clip. The clip player that takes it owns it and gives it back to the pool.</summary>
public class PlayParam : ISimplePoolObject
{
    private static readonly SimpleObjectPool<PlayParam> pool = new(50, stock: 20);

    /// <summary>The clip itself, or else its name.</summary>
    public Clip? animationClip;
    public string? stateName;

    public bool isLoop;

    /// <summary>False: accepted, but the clock stands.</summary>
    public bool isPlay = true;

    public ClipFrame startFrame;
    public ClipFrame endFrame;

    /// <summary>Called once, when a play that does not loop is over.</summary>
    public PlayParamEvent? onPlayFinish;

    /// <summary>Starts again even if the same request is playing.</summary>
    public bool forcePlay;

    public PlayRunParam runParam { get; } = new();

    public string unique => Guid.NewGuid().ToString();

    public string fullName => $"{stateName}_{isLoop}_{isPlay}_{startFrame}_{endFrame}";

    public static PlayParam Create() => pool.Get();

    public static PlayParam Create(string? stateName)
    {
        PlayParam param = Create();
        param.stateName = stateName;
        return param;
    }

    public static PlayParam Create(string? stateName, bool isPlay, bool isLoop, ClipFrame startFrame = default, ClipFrame endFrame = default)
    {
        PlayParam param = Create(stateName);
        param.isPlay = isPlay;
        param.isLoop = isLoop;
        param.startFrame = startFrame;
        param.endFrame = endFrame;
        return param;
    }

    public static PlayParam Create(Clip? clip)
    {
        PlayParam param = Create();
        param.animationClip = clip;
        return param;
    }

    public static PlayParam Create(Clip? clip, bool isPlay, bool isLoop)
    {
        PlayParam param = Create(clip);
        param.isPlay = isPlay;
        param.isLoop = isLoop;
        return param;
    }

    public static PlayParam Create(Clip? clip, bool isPlay, bool isLoop, int startFrame, int endFrame)
    {
        PlayParam param = Create(clip, isPlay, isLoop);
        param.startFrame = startFrame;
        param.endFrame = endFrame;
        return param;
    }

    public static void ReleasePool() => pool.Release();

    public virtual void ReturnPool() => pool.PutToPool(this);

    public virtual void Reset()
    {
        animationClip = null;
        stateName = null;
        startFrame = endFrame = default;
        onPlayFinish = null;
        isLoop = false;
        isPlay = true;
        forcePlay = false;
        runParam.Reset();
    }

    public virtual PlayParam Clone()
    {
        PlayParam clone = Create();
        clone.CopyFrom(this);
        clone.runParam.TakeFrameEvents(runParam);
        return clone;
    }

    /// <summary>The same play; how it is forced and what its frames call does not count.</summary>
    public bool Equals(PlayParam? other)
    {
        if (other == null || animationClip != other.animationClip || onPlayFinish != other.onPlayFinish) return false;
        return (stateName ?? "") == (other.stateName ?? "") && isLoop == other.isLoop && isPlay == other.isPlay
            && startFrame == other.startFrame && endFrame == other.endFrame;
    }

    /// <summary>A callback for a frame of this play.</summary>
    public void setFrameEvent(int frame, PlayParamEvent handler) => runParam.setFrameEvent(frame, handler);

    protected void CopyFrom(PlayParam other)
    {
        animationClip = other.animationClip;
        stateName = other.stateName;
        isLoop = other.isLoop;
        isPlay = other.isPlay;
        startFrame = other.startFrame;
        endFrame = other.endFrame;
        onPlayFinish = other.onPlayFinish;
        forcePlay = other.forcePlay;
    }
}
