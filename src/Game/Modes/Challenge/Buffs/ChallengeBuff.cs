using Yearlight.Data.Challenge;

namespace Yearlight.Modes.Challenge.Buffs;

/// <summary>Something that helps the player for a while, or for the whole run.</summary>
public sealed class ChallengeBuff
{
    public ChallengeBuffType buffType { get; set; }

    /// <summary>A part of the whole: 0.25 is a quarter more.</summary>
    public float value { get; set; }

    /// <summary>Seconds; 0 or less lasts for the whole run.</summary>
    public float duration { get; set; }

    public float remainingTime { get; set; }
    public string name { get; set; } = "";
    public string description { get; set; } = "";
    public Picture? icon { get; set; }

    public bool IsExpired => duration > 0 && remainingTime <= 0;

    public void UpdateTimer(float seconds)
    {
        if (duration > 0) remainingTime -= seconds;
    }

    /// <summary>Its full time again.</summary>
    public void Refresh()
    {
        if (duration > 0) remainingTime = duration;
    }
}
