namespace Yearlight.Fighters.Events.Model;

/// <summary>Follows somebody, or stops doing so.</summary>
public sealed class FollowTargetEventParamVO
{
    public bool endFollow { get; set; }
    public FollowTargetSettingVO setX { get; set; } = new();
    public bool changeDirect { get; set; }
    public bool sameDirect { get; set; }
    public FollowTargetSettingVO setY { get; set; } = new();

    public bool Enable => setX.enable || setY.enable;
}
