namespace Yearlight.Player.Account.Requests;

/// <summary>An account as the game service knows it.</summary>
public class UserInfoDto
{
    public string? account { get; set; }
    public string? nickname { get; set; }
    public string? avatar { get; set; }
    public string? lastLoginTime { get; set; }

    /// <summary>The saved profile; empty when the account has none.</summary>
    public string? saveData { get; set; }
}
