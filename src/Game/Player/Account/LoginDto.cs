namespace Yearlight.Player.Account;

/// <summary>The login form.</summary>
public sealed record LoginDto(string username, string password)
{
    public bool autoLogin { get; init; } = true;
    public bool remeberPassword { get; init; } = true;
}
