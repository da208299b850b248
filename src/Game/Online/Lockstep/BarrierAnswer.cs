namespace Yearlight.Online.Lockstep;

/// <summary>What a player's report has changed.</summary>
internal enum BarrierAnswer
{
    /// <summary>Nothing: it is no step of a round, or everybody has reached it before.</summary>
    Nothing,

    /// <summary>Others are still missing.</summary>
    Waits,

    /// <summary>It was the last one missing, and everybody has been told.</summary>
    IsReached,
}
