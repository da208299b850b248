namespace Yearlight.Data.Fighters;

/// <summary>Staying beside somebody.</summary>
public sealed class FollowTargetVO : MoveToTargetVO
{
    /// <summary>The strongest pull on each axis; 0 and less is there at once.</summary>
    public Fix64Vector2 followSpd { get; set; }
}
