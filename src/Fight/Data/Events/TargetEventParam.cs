namespace Yearlight.Data.Events;

/// <summary>What happens between the fighter and its target.</summary>
public sealed class TargetEventParam : BaseEventParam
{
    public bool setDirectToTarget { get; set; }
    public MoveToTargetEventParamVO moveToTarget { get; set; } = new();
    public FollowTargetEventParamVO followTarget { get; set; } = new();
    public CustomChecker targetVisible { get; set; }
    public TargetLockPosEventParamVO targetLockPosParam { get; set; } = new();
    public int hp { get; set; }
    public int qi { get; set; }
    public int energy { get; set; }

    /// <summary>For tools: no fight applies them.</summary>
    public List<CustomParamEditVO> customParam { get; set; } = [];

    public FighterBuffParamVO buff { get; set; } = new();
    public CameraEffectSetVO cameraEffect { get; set; } = new();
}
