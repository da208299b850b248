using Yearlight.Data.Fighters;

namespace Yearlight.Data.Events;

/// <summary>Puts the fighter beside another one, once.</summary>
public sealed class MoveToTargetEventParamVO
{
    public MoveToTargetSettingVO setX { get; set; } = new();
    public bool changeDirect { get; set; }
    public MoveToTargetSettingVO setY { get; set; } = new();

    public bool Enable => setX.enable || setY.enable;

    /// <summary>The same for the fighters' controllers, made when it is first needed.</summary>
    [field: NonSerialized]
    internal MoveToTargetVO? RunTime { get; set; }
}
