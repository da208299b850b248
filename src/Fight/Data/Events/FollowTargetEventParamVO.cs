using Yearlight.Data.Fighters;

namespace Yearlight.Data.Events;

/// <summary>Follows somebody, or stops doing so.</summary>
public sealed class FollowTargetEventParamVO
{
    public bool endFollow { get; set; }
    public FollowTargetSettingVO setX { get; set; } = new();
    public bool changeDirect { get; set; }
    public bool sameDirect { get; set; }
    public FollowTargetSettingVO setY { get; set; } = new();

    public bool Enable => setX.enable || setY.enable;

    /// <summary>The same for the fighters' controllers, made when it is first needed.</summary>
    [field: NonSerialized]
    internal FollowTargetVO? RunTime { get; set; }
}
