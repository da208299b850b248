namespace Yearlight.Player.Profile;

/// <summary>How often the player has signed in.</summary>
public sealed class SignInVO
{
    public int signTimes { get; set; }
    public DateTime lastSignTime { get; set; }
}
