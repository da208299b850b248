namespace Yearlight.Spare.Fighters;

/// <summary>An earlier form of following a target.</summary>
public sealed class FollowTargetParamVO : MoveToTargetParamVO
{
    /// <summary>Ends a running follow instead of starting one.</summary>
    public bool endFollow { get; set; }

    /// <summary>The greatest speed on each axis; 0 on both is there at once.</summary>
    public float followSpdX { get; set; }
    public float followSpdY { get; set; }
}
