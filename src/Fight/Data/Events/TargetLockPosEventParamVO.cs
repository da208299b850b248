using Yearlight.Data.Fighters;

namespace Yearlight.Data.Events;

/// <summary>Holds somebody at a place beside the fighter, or lets go.</summary>
public sealed class TargetLockPosEventParamVO
{
    public CustomChecker enable { get; set; }

    /// <summary>Measured from the aim area instead of the fighter's place.</summary>
    public bool lockByAimArea { get; set; }
    public Vector2 offset { get; set; }

    /// <summary>Zero holds exactly.</summary>
    public Vector2 speed { get; set; }

    public bool enab => enable == CustomChecker.Yes;

    /// <summary>The same for the fighters' controllers, made when it is first needed.</summary>
    [field: NonSerialized]
    internal LockTargetVO? RunTime { get; set; }
}
