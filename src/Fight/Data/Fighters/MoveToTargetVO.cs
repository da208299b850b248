namespace Yearlight.Data.Fighters;

/// <summary>Where to stand beside somebody.</summary>
public class MoveToTargetVO
{
    /// <summary>Face the target afterwards.</summary>
    public bool changeDirect { get; set; }

    /// <summary>Take the target's facing afterwards.</summary>
    public bool sameDirect { get; set; }

    /// <summary>From the target; x in the mover's facing.</summary>
    public Fix64Vector2 offset { get; set; }

    /// <summary>Which axes move.</summary>
    public bool enabX { get; set; }
    public bool enabY { get; set; }

    /// <summary>Whether the ranges below hold.</summary>
    public bool checkRangeX { get; set; }
    public bool checkRangeY { get; set; }

    /// <summary>Least and greatest way from the start.</summary>
    public Fix64Vector2 rangeX { get; set; }
    public Fix64Vector2 rangeY { get; set; }
}
