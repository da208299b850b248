namespace Yearlight.Spare.Fighters;

/// <summary>An earlier form of holding a target at a place.</summary>
public sealed class TargetLockPosParamVO
{
    public CustomChecker enable { get; set; }

    /// <summary>Measured from the aim area instead of the body.</summary>
    public bool offsetByAimArea { get; set; }

    public Vector2 offset { get; set; }

    /// <summary>0 on both axes sets the place at once.</summary>
    public Vector2 speed { get; set; }

    public bool enab => enable == CustomChecker.Yes;
}
