namespace Yearlight.Player.Account.Requests;

/// <summary>The account that has just logged in, and its key to the service.</summary>
public sealed class LoginRespDto : UserInfoDto
{
    public string? token { get; set; }
    public string? userId { get; set; }
}
