namespace Yearlight.Data.Player;

/// <summary>What each day of signing in pays, from the first on.</summary>
public sealed class SignInSetting
{
    public List<RewardVO> rewards { get; set; } = [];
}
