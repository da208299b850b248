using Yearlight.Engine.Models;

namespace Yearlight.Player.Account.Requests;

/// <summary>
/// Everything that the game asks of its service. What the player starts with a button is dropped while another request runs;
/// what the game does by itself waits for its turn.
/// </summary>
public sealed class OLRequest(string? baseUrl, string clientCode)
{
    private const double AlertGap = 2;

    private static readonly object Nothing = new();

    private double last401Time = -99;

    public static OLRequest I => OLGameService.I.Requests;

    public RequestUtil requestUtil { get; } = new(baseUrl);

    /// <summary>The account's key to the service. The player is logged in while there is one.</summary>
    public string? Token { get; set; }

    public Task<RequestAnswer<List<ServerInfoDto>>> serverList() => Get<List<ServerInfoDto>>("/api/server/list?olVersion=" + GlobalModel.VersionOL);

    /// <typeparam name="TRoom">How online play reads a room.</typeparam>
    public Task<RequestAnswer<List<TRoom>>> serverRooms<TRoom>(string serverCode) =>
        Get<List<TRoom>>($"/api/server/{Uri.EscapeDataString(serverCode)}/rooms");

    /// <typeparam name="TAd">How the ads read one.</typeparam>
    public Task<RequestAnswer<List<TAd>>> pcAds<TAd>() => Get<List<TAd>>("/api/ads/pc");

    public Task<RequestAnswer<LoginRespDto>> login(string username, string password) =>
        SignIn("/login", new LoginReqDto(username, password, clientCode));

    public Task<RequestAnswer<LoginRespDto>> register(string username, string password, string nickname) =>
        SignIn("/register", new RegisterReqDto(username, password, clientCode, nickname));

    /// <summary>The player is logged out afterwards, whatever the service says.</summary>
    public async Task logout()
    {
        await requestUtil.WhenIdle();
        await requestUtil.HttpPost<string>("/logout", Nothing, authHeaders());
        Token = null;
    }

    /// <summary>Who is logged in. A refusal is not told to the player: he may still log in by himself.</summary>
    public async Task<RequestAnswer<UserInfoDto>> getUserInfo()
    {
        await requestUtil.WhenIdle();
        RequestAnswer<UserInfoDto> answer = await requestUtil.HttpPost<UserInfoDto>("/user/selfInfo", Nothing, authHeaders());
        return answer.success && !NamesAccount(answer.result) ? RequestAnswer<UserInfoDto>.Unreadable : answer;
    }

    /// <summary>The player has paid for it, so it waits for its turn.</summary>
    public Task<RequestAnswer<string>> modifyNickname(string nickname) => PostInTurn<string>("/user/updateNickname", new UpdateNicknameReqDto(nickname));

    public Task<RequestAnswer<string>> saveGame(string saveData) => PostInTurn<string>("/save/save", new SaveReqDto(saveData, clientCode));

    /// <summary>The last save while the game ends. Whether the account has it.</summary>
    public bool SaveGameAndWait(string saveData, TimeSpan atMost) =>
        requestUtil.PostAndWait("/save/save", new SaveReqDto(saveData, clientCode), authHeaders(), atMost);

    public Task<RequestAnswer<string>> loadGame() => PostInTurn<string>("/save/load", Nothing);

    public Task<RequestAnswer<string>> syncLocalSave(string saveData) => PostInTurn<string>("/save/syncLocalSave", new SaveReqDto(saveData, clientCode));

    /// <param name="channel">How this copy of the game reached the player.</param>
    public async Task<RequestAnswer<RedeemDto>> getRedeem(string redeemCode, string channel)
    {
        if (requestUtil.isRequesting) return Dropped<RedeemDto>();
        return await Get<RedeemDto>($"/api/activity/getRedeem?redeemCode={Uri.EscapeDataString(redeemCode)}&deviceType=1&channel={channel}");
    }

    /// <summary>Any other answer would read like an account without a save, which is then written over.</summary>
    private static bool NamesAccount(UserInfoDto? user) => user?.account is { Length: > 0 };

    private static RequestAnswer<T> Dropped<T>() => RequestAnswer<T>.Failed(0, null);

    private Dictionary<string, string>? authHeaders() => string.IsNullOrEmpty(Token) ? null : new() { ["Authorization"] = Token };

    /// <summary>Passwords travel encrypted.</summary>
    private async Task<RequestAnswer<LoginRespDto>> SignIn(string path, object form)
    {
        if (requestUtil.isRequesting) return Dropped<LoginRespDto>();
        if (!requestUtil.HasAddress) return RequestAnswer<LoginRespDto>.Failed(0, "没有设置游戏服务器，只能离线游玩");
        RequestAnswer<LoginRespDto> answer = await requestUtil.HttpPost<LoginRespDto>(path, form, needEncrypt: true);
        // There was no login yet that could have expired.
        if (answer.IsLoginExpired) return answer with { message = FriendlyMessages.GetFriendlyMessage(answer.code, answer.message ?? "账号或密码错误") };
        if (!answer.success) return Judge(answer);
        if (answer.result?.token is not { Length: > 0 } token || !NamesAccount(answer.result)) return Judge(RequestAnswer<LoginRespDto>.Unreadable);
        Token = token;
        return answer;
    }

    private async Task<RequestAnswer<T>> Get<T>(string path) => Judge(await requestUtil.HttpGet<T>(path, authHeaders()));

    private async Task<RequestAnswer<T>> PostInTurn<T>(string path, object body)
    {
        string? login = Token;
        await requestUtil.WhenIdle();
        if (Token != login) return Dropped<T>();        // whoever asked has logged out
        return Judge(await requestUtil.HttpPost<T>(path, body, authHeaders()));
    }

    /// <summary>Puts a failure into the player's words. An expired login is told here, and the caller has nothing left to tell.</summary>
    private RequestAnswer<T> Judge<T>(RequestAnswer<T> answer)
    {
        if (answer.success) return answer;
        if (!answer.IsLoginExpired) return answer with { message = FriendlyMessages.GetFriendlyMessage(answer.code, answer.message) };
        TellExpired();
        return answer with { message = null };
    }

    private void TellExpired()
    {
        double now = GameHost.I.Clock.Time;
        if (now - last401Time < AlertGap) return;
        last401Time = now;
        if (string.IsNullOrEmpty(Token)) PlayerNews.I.Tell(static dialogs => dialogs.Alert("请先登录", () => dialogs.ShowDialog("login")));
        else PlayerNews.I.Tell(static dialogs => dialogs.Alert("登录已过期，请重新登录", () =>
        {
            OLGameService.I.clientLogout();
            dialogs.ShowDialog("login");
        }));
    }
}
