using Yearlight.App.Kit.Dialogs;
using Yearlight.Platform.Loop;
using Yearlight.Platform.Storage;
using Yearlight.Player.Account.Requests;
using Yearlight.Player.Ads.Analytics;
using Yearlight.Player.Saves;

namespace Yearlight.Player.Account;

/// <summary>
/// The player's account with the game service: logging in and out, and who is logged in.
/// Without a server set by the player, everything here answers at once and sends nothing.
/// </summary>
public sealed class OLGameService : ISaveRescue, IDisposable
{
    /// <summary>Characters in a player's name.</summary>
    public const int LongestNickname = 25;

    private const string Guest = "游客", ClientCodeKey = "ClientCode";

    private readonly CredentialStore _passwords, _tokens;
    private readonly SaveSender _saveSender;

    /// <param name="baseUrl">Where the game service is; nothing to stay offline.</param>
    public OLGameService(string? baseUrl)
    {
        DataFolder folder = SaveUtil.Folder;
        _passwords = new CredentialStore(folder, "credentials.json");
        _tokens = new CredentialStore(folder, "logins.json");
        Requests = new OLRequest(baseUrl, ClientCode());
        UnsentSaves unsent = new(folder);
        _saveSender = new SaveSender(this, Requests, unsent);
        gameSaver = new OLGameSaver(this, Requests, unsent, _saveSender);
    }

    public static OLGameService I => GameHost.I.Own(static () => new OLGameService(ServiceSettings.Current.Address));

    public OLRequest Requests { get; }

    public OLGameSaver gameSaver { get; }

    public UserInfoDto? SelfInfo { get; private set; }

    /// <summary>The last login on this machine, with the password if it is remembered.</summary>
    public LoginCacheDto? LoginCache { get; private set; }

    public bool IsLoggedIn => !string.IsNullOrEmpty(Requests.Token);

    /// <summary>The account that is logged in, or was last; empty for none.</summary>
    public string AccountName => SelfInfo?.account ?? LoginCache?.account ?? "";

    public string GetNickName() => IsLoggedIn && SelfInfo?.nickname is { Length: > 0 } name ? name : Guest;

    /// <summary>
    /// Logs in again whoever was logged in when the game ended. Whether anybody is. A second copy of the game begins without an
    /// account: two copies would write over each other's saves there. Whatever fails here, the game starts.
    /// </summary>
    public async Task<bool> Init()
    {
        try
        {
            return await Restore();
        }
        catch (Exception failure)
        {
            Log.Error("Logging in again", failure);
            Requests.Token = null;
            SelfInfo = null;
            gameSaver.ClearAndUseLocal();
            return false;
        }
    }

    /// <summary>Whether the player is logged in now; if not, the message for him, if there is one.</summary>
    public async Task<(bool Success, string? Message)> login(LoginDto loginDto)
    {
        RequestAnswer<LoginRespDto> answer = await Requests.login(loginDto.username, loginDto.password);
        return await Complete(answer, loginDto, answer.result?.saveData);
    }

    /// <summary>The same with a new account, which begins with the save of this machine.</summary>
    public async Task<(bool Success, string? Message)> register(string username, string password, string nickname) =>
        await Complete(await Requests.register(username, password, nickname), new LoginDto(username, password), saveData: null);

    public async Task logout()
    {
        if (_saveSender.IsServiceAway)
        {
            Requests.requestUtil.Abandon();
        }
        else if (IsLoggedIn)
        {
            await _saveSender.BeforeLogout();
            await Requests.logout();
        }
        clientLogout();
    }

    public void reLogin() => LogoutAndThen(static () => PlayerNews.I.Tell(static dialogs => dialogs.ShowDialog("login"))).Report("Logging out");

    /// <summary>Forgets on this machine that the player was logged in.</summary>
    public void clientLogout()
    {
        Requests.Token = null;
        SelfInfo = null;
        gameSaver.ClearAndUseLocal();
        clearLoginCache();
        GameEvent.dispatch(GameEventType.LOGOUT);
    }

    /// <summary>Lets the player change his name.</summary>
    public void modifyUserInfo()
    {
        if (!checkAndShowLoginUI()) return;
        DialogManager.I?.Prompt(new PromptParamVO
        {
            tip = "请输入玩家昵称",
            defaultValue = GetNickName(),
            maxLength = LongestNickname,
            needTicket = true,
            adsEventId = AnalyticsEvent.AD_PLAYER_RENAME,
            handler = (succ, name) =>
            {
                if (succ) Rename(name ?? "").Report("Changing the name");
            },
        });
    }

    /// <summary>Whether the player is logged in; if not, he is asked to.</summary>
    public bool checkAndShowLoginUI()
    {
        if (!IsLoggedIn) DialogManager.I?.ShowDialog("login");
        return IsLoggedIn;
    }

    /// <summary>Nothing, and the login dialog, while nobody is logged in.</summary>
    public async Task<RequestAnswer<List<ServerInfoDto>>?> ServerList() => checkAndShowLoginUI() ? await Requests.serverList() : null;

    /// <summary>The same for the rooms of a server.</summary>
    public async Task<RequestAnswer<List<TRoom>>?> ServerRooms<TRoom>(string serverCode) =>
        checkAndShowLoginUI() ? await Requests.serverRooms<TRoom>(serverCode) : null;

    public void saveGame() => gameSaver.SaveGame();

    public void trySyncLocalSave() => gameSaver.TrySyncLocalSave().Report("Giving the account the save of this machine");

    public void GiveupSyncLocalSave() => gameSaver.GiveupSyncLocalSave().Report("Taking the account's save");

    void ISaveRescue.saveGame()
    {
        _saveSender.TryAgain();
        gameSaver.SaveGame();
    }

    void ISaveRescue.logout(Action onSuccess) => LogoutAndThen(onSuccess).Report("Logging out");

    /// <summary>The game ends.</summary>
    public void Dispose() => _saveSender.BeforeQuit();

    private async Task<bool> Restore()
    {
        LoginCache = ReadCache();
        if (LoginCache == null || !Requests.requestUtil.HasAddress || SaveUtil.IsBorrowed) return false;
        Requests.Token = LoginCache.token;
        if (!IsLoggedIn) return false;
        RequestAnswer<UserInfoDto> answer = await Requests.getUserInfo();
        if (answer.success)
        {
            SelfInfo = answer.result;
            await gameSaver.ApplyGameSave(answer.result?.saveData);
            return true;
        }
        Log.Warning("initSelfInfo 失败: " + answer.message);
        Requests.Token = null;
        if (!answer.IsFromElsewhere) return await tryAutoLogin(LoginCache);
        TellUnreachable();
        return false;
    }

    /// <summary>The login stays remembered for the next start.</summary>
    private static void TellUnreachable() => DialogManager.I?.Alert("连不上游戏服务器，先用本机的存档游玩。\n账号里的进度还在，下次登录就会回来。");

    private async Task LogoutAndThen(Action next)
    {
        await logout();
        next();
    }

    private async Task<bool> tryAutoLogin(LoginCacheDto cache)
    {
        if (!cache.autoLogin || string.IsNullOrEmpty(cache.account) || string.IsNullOrEmpty(cache.password)) return false;
        var form = new LoginDto(cache.account, cache.password);
        RequestAnswer<LoginRespDto> answer = await Requests.login(form.username, form.password);
        if (answer.success)
        {
            await Complete(answer, form, answer.result?.saveData);
            return true;
        }
        Log.Warning("tryAutoLogin 失败: " + answer.message);
        if (answer.IsFromElsewhere) TellUnreachable();
        else clientLogout();
        return false;
    }

    private async Task<(bool, string?)> Complete(RequestAnswer<LoginRespDto> answer, LoginDto form, string? saveData)
    {
        if (!answer.success) return (false, answer.message);
        SelfInfo = new UserInfoDto
        {
            account = answer.result!.account,
            nickname = answer.result.nickname,
            avatar = answer.result.avatar,
            lastLoginTime = answer.result.lastLoginTime,
        };
        saveLoginCache(form);
        GameEvent.dispatch(GameEventType.LOGIN);
        await gameSaver.ApplyGameSave(saveData);
        return (true, null);
    }

    /// <summary>The player has paid a ticket for it, or watched a video: a refused name gives the ticket back.</summary>
    private async Task Rename(string name)
    {
        RequestAnswer<string> answer = await Requests.modifyNickname(name);
        if (answer.success)
        {
            SelfInfo?.nickname = name;
            PlayerCtrl.I.playerModel.nickName = name;
            gameSaver.SaveGame();
            GameEvent.dispatch(GameEventType.USER_INFO_UPDATE);
            return;
        }
        PlayerCtrl.I.AddTryTicket();
        if (answer.message is { } refusal) PlayerNews.I.Tell(dialogs => dialogs.Alert(refusal));
    }

    /// <summary>Whoever lets nothing be remembered, as on a friend's machine, is not logged in at the next start either.</summary>
    private void saveLoginCache(LoginDto form)
    {
        bool isRemembered = form.remeberPassword || form.autoLogin;
        string? remembered = isRemembered ? form.password : null;
        _passwords.Keep(form.username, remembered);
        LoginCache = new LoginCacheDto
        {
            account = form.username,
            password = remembered,
            autoLogin = form.autoLogin,
            rememberPassword = form.remeberPassword,
            token = isRemembered ? Requests.Token : null,
        };
        WriteCache(LoginCache);
    }

    /// <summary>The account and its password stay remembered, the login does not.</summary>
    private void clearLoginCache()
    {
        if (LoginCache == null) return;
        LoginCache.token = null;
        LoginCache.autoLogin = false;
        WriteCache(LoginCache);
    }

    private LoginCacheDto? ReadCache()
    {
        if (SaveUtil.Load<LoginCacheDto>(SaveUtil.SaveType.LOGIN_CACHE) is not { } cache) return null;
        if (cache.account is not { Length: > 0 } account) return cache;
        bool isOld = false;                     // earlier versions kept the secrets in the save file
        cache.password = Secret(_passwords, cache.password);
        cache.token = Secret(_tokens, cache.token);
        if (isOld) WriteCache(cache);
        return cache;

        string? Secret(CredentialStore store, string? inTheOpen)
        {
            if (string.IsNullOrEmpty(inTheOpen)) return store.Find(account);
            store.Keep(account, inTheOpen);
            isOld = true;
            return inTheOpen;
        }
    }

    /// <summary>Neither the password nor the key to the account ever goes into the save file.</summary>
    private void WriteCache(LoginCacheDto cache)
    {
        if (cache.account is { Length: > 0 } account) _tokens.Keep(account, cache.token);
        SaveUtil.Save(SaveUtil.SaveType.LOGIN_CACHE, new LoginCacheDto
        {
            account = cache.account,
            autoLogin = cache.autoLogin,
            rememberPassword = cache.rememberPassword,
        });
    }

    /// <summary>Names this copy of the game to the service. It says nothing about the machine.</summary>
    private static string ClientCode()
    {
        if (GameHost.I.Find<KeyValueStore>() is not { } store) return Guid.NewGuid().ToString("N");
        if (store.Get(ClientCodeKey) is { Length: > 0 } known) return known;
        string code = Guid.NewGuid().ToString("N");
        store.Set(ClientCodeKey, code);
        store.Flush();
        return code;
    }
}
