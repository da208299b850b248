namespace Yearlight.Data.Challenge;

/// <summary>How long a wave goes on sending the same enemies.</summary>
public enum WaveRepeatType
{
    DISABLE = 0,

    /// <summary>Until its time is used up. Only the frames in which it sends somebody count.</summary>
    BY_TIME = 1,

    BY_TIMES = 2,

    /// <summary>As long as a certain fighter is alive.</summary>
    BY_ENEMY = 3,

    FOREVER = 4,
}
