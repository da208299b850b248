namespace Yearlight.Data.Events;

/// <summary>What happens between a helper and its owner.</summary>
public sealed class OwnerEventParam : BaseEventParam
{
    /// <summary>Where a helper faces.</summary>
    public enum DirectSet
    {
        Unset = 0,
        FaceOwner = 1,
        SameOwner = 2,
    }

    public DirectSet directSet { get; set; }
    public bool setDirectToOwner { get; set; }
    public MoveToTargetEventParamVO moveToOwner { get; set; } = new();
    public FollowTargetEventParamVO followOwner { get; set; } = new();
    public CustomChecker ownerVisible { get; set; }
    public TargetLockPosEventParamVO ownerLockPosParam { get; set; } = new();

    /// <summary>Seconds for which the owner cannot be hurt.</summary>
    public float ownerTempNoHurtTime { get; set; }
    public int hp { get; set; }
    public int qi { get; set; }
    public int energy { get; set; }

    /// <summary>For tools: no fight applies them.</summary>
    public List<CustomParamEditVO> customParam { get; set; } = [];
}
