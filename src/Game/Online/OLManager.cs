using Yearlight.App.Kit;
using Yearlight.App.Kit.Dialogs;
using Yearlight.Battle.Scenes;
using Yearlight.Engine.Run;
using Yearlight.Online.Chat;
using Yearlight.Online.Protocol;
using Yearlight.Online.Protocol.Messages;
using Yearlight.Online.Protocol.Records;
using Yearlight.Online.Rooms;
using Yearlight.Online.Sessions;
using Yearlight.Player.Account.Requests;
using Yearlight.Player.Ads;
using Yearlight.Player.Locks;

namespace Yearlight.Online;

/// <summary>
/// Keeps a player online from the room through choosing and fighting back to the room, and ends it on every other way.
/// It also notices when somebody is gone.
/// </summary>
public sealed class OLManager : SceneSingletom<OLManager>, IAdRoom
{
    private const double TimeToSayGoodbye = 1;

    /// <summary>The ways on which the connection lives on; the way back into the room always does.</summary>
    private static readonly (string From, string To)[] KeptAlive =
    [
        (SceneNames.Online, SceneNames.Selection), (SceneNames.Online, SceneNames.Order), (SceneNames.Order, SceneNames.Fight),
    ];

    private bool isExitOL;
    private string _currentScene = "";
    private AwayRequest _away = null!;

    /// <summary>Raised on every choice, also of what was chosen already.</summary>
    public static event Action<OLMode>? onOLModeChange;

    /// <summary>A player has left the room.</summary>
    public event Action<PlayerInfo>? onPlayerExit;

    /// <summary>Shows more about the connection in fights.</summary>
    public static bool IsDebugMode { get; set; }

    /// <summary>Rooms on servers are offered.</summary>
    public static bool IsEnableOLWlan { get; set; } = true;

    /// <summary>The chosen room server.</summary>
    public static ServerInfoDto? ServerInfo { get; set; }

    public static OLMode OLMode
    {
        get;
        set
        {
            field = value;
            onOLModeChange?.Invoke(value);
        }
    }

    /// <summary>The goodbye is on its way: until it is sent, online play can't begin anew.</summary>
    public bool isExitOLIng { get; private set; }

    public OLChatManager chatManager { get; private set; } = null!;

    /// <summary>What the player has left its room to choose.</summary>
    public RoomPicks Picks { get; private set; } = null!;

    bool IAdRoom.IsRoomGaming => isRoomGaming();

    private static ClientKCPNetCtrl Client => ClientKCPNetCtrl.I!;

    /// <summary>In a room, choosing or fighting.</summary>
    public bool isRoomGaming() => ClientKCPNetCtrl.I is { IsActive: true, gameState: not NetGameState.NOT_IN_ROOM };

    public void AskForAd(Action<bool> answer) => _away.requestSpecial(SpecialRequestType.WILL_SHOW_AD, answer);

    public void EndAd()
    {
        if (Client.Self.curSpecialType != SpecialRequestType.WILL_SHOW_AD || !isRoomGaming()) return;
        _away.requestSpecial(SpecialRequestType.END_SHOW_AD);
        Client.Self.curSpecialType = SpecialRequestType.DEFAULT;
    }

    /// <summary>Comes to life after the front ends, which stand on the same object.</summary>
    protected override void Installed()
    {
        _away = new AwayRequest(Client);
        Picks = new RoomPicks(Client, OLRoomModel.I);
        chatManager = new OLChatManager(Client.Messages, OLRoomModel.I, Client.Self);
        chatManager.Init();
        GameHost.I.Provide<IOnlineSelection>(Picks).Provide<IAdRoom>(this);
        GameHost.I.Scenes.Changed += OnActiveSceneChanged;
        Client.AddEventListener(clientHandler);
        Client.Messages.RegisterEvent(ProtocolIDEnum.ExitRoom, onReceivePlayerExit);
    }

    protected override void Removed() => GameHost.I.Scenes.Changed -= OnActiveSceneChanged;

    private void OnActiveSceneChanged(string scene)
    {
        string previous = _currentScene;
        _currentScene = scene;
        if (Client.IsActive) TidyUp();
        if (scene == SceneNames.Menu) isExitOL = true;
        if (scene == SceneNames.Online) isExitOL = false;
        Log.Info($"OLManager.checkNetKeepAlive : {previous} -> {scene}");
        bool isKeptAlive = scene == SceneNames.Online || KeptAlive.Contains((previous, scene));
        GameHost.I.Find<IWindow>()?.KeepsScreenOn = isKeptAlive;
        if (!isKeptAlive)
        {
            if (previous == SceneNames.Fight && GameModes.Current.Rival == Rival.Network) KeepWin();
            exitOLMode();
        }
        else if (scene == SceneNames.Online && previous == SceneNames.Fight) OnFightOver();
    }

    /// <summary>Others may have taken the player away from an open question, or from a fight that is still loading.</summary>
    private static void TidyUp()
    {
        DialogManager.I?.CloseAllButAlerts();
        GlobalUI.I?.Loader.hide();
    }

    /// <summary>Back in the room: the match counts, and the others see the player's new card.</summary>
    private void OnFightOver()
    {
        bool isWin = GameRunModel.I.OLParam.justWin;
        Log.Info("OLManager.isWin :: " + isWin);
        OLRoomModel.I.DropTried();
        OnlineReward.Book(isWin);
        chatManager.onGameFinish();
        OnlineReward.fightEndReward(isWin);
        PlayerInfo card = OLPlayerService.GetCurrentPlayerInfo();
        Client.updatePlayerInfo(card);
        if (OLRoomModel.I.roomStatus.playerNum > 0) Client.SendMsg(new MsgPlayerInfo { playerInfo = card });
    }

    /// <summary>There is no way back into the room, mostly because the loser has closed it: a win counts all the same.</summary>
    private static void KeepWin()
    {
        if (!GameRunModel.I.OLParam.justWin) return;
        OnlineReward.Book(isWin: true);
        OnlineReward.fightEndReward(isWin: true);
    }

    private void exitOLMode()
    {
        OLRoomModel.I.ClearAll();
        Picks.Forget();
        if (!Client.IsActive)
        {
            realExitOLMode();
            return;
        }
        if (isExitOLIng) return;
        Log.Info("exitOLMode");
        Client.SendMsg(new ExitRoomReqMsg());
        isExitOLIng = true;
        GameHost.I.Routines.Delay(Owner, TimeToSayGoodbye, () =>
        {
            realExitOLMode();
            isExitOLIng = false;
        });
    }

    private static void realExitOLMode()
    {
        ClientKCPNetCtrl.I?.StopClient();
        ServerKCPNetCtrl.I?.StopServer();
    }

    private void clientHandler(ClientNetEventType type, object? param)
    {
        if (isExitOL) return;
        if (type == ClientNetEventType.CLIENT_RE_CONN_INITED) Picks.SendAgain();
        else if (type == ClientNetEventType.DIS_CONNECT) GoToMenu("主机连接断开");
    }

    /// <summary>Says why online play is over and goes back to the menu.</summary>
    internal static void GoToMenu(string reason)
    {
        DialogManager.I?.Alert(reason);
        MainMenu.Return();
    }

    /// <summary>In the room its screen takes care; whoever chooses or fights goes back there, unless the room has left with its host.</summary>
    private void onReceivePlayerExit(BaseProtocol received)
    {
        if (OLRoomModel.I.removeRoomPlayer(((ExitRoomMsg)received).ExitUserId) is not { } player) return;
        onPlayerExit?.Invoke(player);
        chatManager.onPlayerExit(player);
        if (_currentScene == SceneNames.Online || player.IsUserType(PlayerUserType.VIEWER)) return;
        Client.stopSendInput();
        Log.Warning("联机玩家异常退出");
        if (player.IsUserType(PlayerUserType.HOST))
        {
            GoToMenu(player.name + "退出战斗，房间已关闭");
            return;
        }
        Picks.Forget();
        DialogManager.I?.Alert(player.name + "退出战斗");
        GlobalCtrl.I.LoadScene(SceneNames.Online);
    }
}
