namespace Yearlight.Player.Account.Requests;

// What the game service is sent and answers; the names are those in the JSON.

internal sealed record LoginReqDto(string account, string password, string clientCode);

internal sealed record RegisterReqDto(string account, string password, string clientCode, string nickname);

internal sealed record UpdateNicknameReqDto(string nickname);

internal sealed record SaveReqDto(string data, string clientCode);
