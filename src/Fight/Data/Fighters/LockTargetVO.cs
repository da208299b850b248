namespace Yearlight.Data.Fighters;

/// <summary>Holding somebody at a place beside oneself.</summary>
public sealed class LockTargetVO
{
    /// <summary>Measured from the aim area instead of the holder's place.</summary>
    public bool lockByAimArea { get; set; }

    /// <summary>x in the holder's facing.</summary>
    public Fix64Vector2 offset { get; set; }

    /// <summary>The strongest pull on each axis; zero on both holds exactly.</summary>
    public Fix64Vector2 speed { get; set; }
}
