namespace Yearlight.Player.Account;

/// <summary>The account that was logged in last on this machine.</summary>
public sealed class LoginCacheDto
{
    public string? account { get; set; }

    /// <summary>Kept only when the player asked for it.</summary>
    public string? password { get; set; }

    public string? clientCode { get; set; }
    public string? token { get; set; }
    public bool autoLogin { get; set; }
    public bool rememberPassword { get; set; }
}
