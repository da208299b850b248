using Yearlight.Data.Fighters;

namespace Yearlight.Data.Events;

/// <summary>Who runs a group, and for how long.</summary>
public sealed class EventParamAdvanceSetVO
{
    public ExecuteTargetType executeTargetType { get; set; }

    /// <summary>Only helpers made from this definition; without it, all of them.</summary>
    public FighterEffectParam? executeTarget { get; set; }

    public ExecuteMode executeMode { get; set; }

    /// <summary>How many frames it repeats; 0 to the clip's end, below 0 not at all.</summary>
    public int stayFrames { get; set; }

    /// <summary>Only every n-th repeat.</summary>
    public int stayFrameGap { get; set; }

    public bool isStayClip => executeMode == ExecuteMode.STAY_CLIP;
}
