namespace Yearlight.Battle.Clips;

/// <summary>Whether a clip player's clock is held.</summary>
public enum StopStatus
{
    None = 0,

    /// <summary>Until the next play or a jump that resumes.</summary>
    Stop = 1,

    /// <summary>For a time of the fight.</summary>
    StopByTime = 2,
}
