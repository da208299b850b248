using Yearlight.App.Kit;
using Yearlight.App.Kit.Dialogs;
using Yearlight.App.Kit.Focus;
using Yearlight.Online;
using Yearlight.Platform.Loop;
using Yearlight.Player;
using Yearlight.Player.Account;
using Yearlight.Player.Account.Requests;
using Yearlight.Ui.Activities;
using Yearlight.Ui.TopBar;

namespace Yearlight.Ui.Online;

/// <summary>Where to play: the room servers of the game service, and always the local network.</summary>
public sealed class OLServerStageUI : OLSubStageUI
{
    private const double LoadCooldown = 10;
    private const float First = 50, Step = 400, OfferDelay = 0.5f;

    private readonly ScrollView _view;
    private readonly Image _moreLeft, _moreRight;
    private readonly FocusBtnImg _rewards;
    private bool _isLoading, _olRewardShowed;
    private double? _lastLoadSuccessTime;

    public OLServerStageUI()
    {
        Add(new Backdrop("ground"));
        _view = Add(new ScrollView { ScrollsAcross = true, ScrollsUp = false }.At(20, 130, 1240, 470));
        _moreLeft = Add(new Image("arrow-left").At(8, 346, 29, 40).OnClick(() => Buttons.Move(-1, 0)));
        _moreRight = Add(new Image("arrow-right").At(1245, 346, 29, 40).OnClick(() => Buttons.Move(1, 0)));
        _rewards = AddBtn(this, new FocusBtnImg("今日加成", height: "s", icon: "gift"), static () => OLStageUI.I?.showOLReward()).At(1060, 616, 180, 40).Hidden();
        Add(new GameTopUI(GameTopState.OL_SERVERS, "联机") { backToMainMenu = false, backHandler = GoBack });
        Add(new KeyBar((MenuKey.LeftRight, "选择"), (MenuKey.Confirm, "进入"), (MenuKey.Cancel, "返回")));
        GameEvent.listen(GameEventType.LOGIN, OnLogin);
    }

    private UiNode listCT => _view.Content;

    public override void Init()
    {
        Log.Info("OLServerStageUI.Init");
        LoadList();
    }

    public override void UnInit() { }

    public override void GoBack() => OLStageUI.I?.BackToMenu();

    /// <summary>The local network is there at once; the servers join it when they are known.</summary>
    public void LoadList()
    {
        if (listCT.Children.Count == 0) initServerList(null);
        if (!OLManager.IsEnableOLWlan || !OLGameService.I.Requests.requestUtil.HasAddress || _isLoading) return;
        if (GameHost.I.Clock.Time - _lastLoadSuccessTime < LoadCooldown) Log.Warning("LoadCooldown...");
        else Load().Report("Loading the list of servers");
    }

    public void initServerList(List<ServerInfoDto>? serverList)
    {
        listCT.DestroyChildren();
        List<ServerInfoDto> servers = [.. serverList ?? []];
        if (serverList != null && OLManager.IsDebugMode) servers.Add(TestServer());
        listCT.Size = new(First * 2 + Step * servers.Count + ServerItemUI.Width, _view.Size.Y);
        for (int i = 0; i < servers.Count; i++) Place(i).Init(servers[i], i);
        Place(servers.Count).InitLocal();
        _view.HorizontalPosition = 0;
        Buttons.Focus((ServerItemUI)listCT.Children[0]);
    }

    public void onServerSelect(bool isLocal, ServerInfoDto data)
    {
        if (!isLocal) OLManager.ServerInfo = data;
        OLManager.OLMode = isLocal ? OLMode.LAN : OLMode.WAN;
        OLHallStageUI hall = OLStageUI.I!.hallStageUI;
        OLStageUI.I.SetActiveUI(hall);
        hall.SetServerInfo(data);
    }

    /// <summary>Arrows tell that there is more than fits.</summary>
    protected override void DisplayFrame()
    {
        bool scrolls = listCT.Size.X > _view.Size.X;
        (_moreLeft.ActiveSelf, _moreRight.ActiveSelf) = (scrolls && _view.HorizontalPosition > 0.01f, scrolls && _view.HorizontalPosition < 0.99f);
    }

    protected override void Destroyed() => GameEvent.unListen(GameEventType.LOGIN, OnLogin);

    private static ServerInfoDto TestServer() =>
        new() { serverName = "本地测试", serverIp = "127.0.0.1", serverPort = 7777, maxClient = 100, maxRoom = 10, sort = 1, serverCode = "L1" };

    private ServerItemUI Place(int index)
    {
        ServerItemUI item = listCT.Add(Buttons.Add(new ServerItemUI()).At(First + Step * index, 20));
        item.onChosen += onServerSelect;
        item.onFocus += _ => ShowWhole(item);
        return item;
    }

    private void ShowWhole(ServerItemUI item)
    {
        float room = listCT.Size.X - _view.Size.X;
        if (room > 0) _view.HorizontalPosition = Math.Clamp((item.LocalPosition.X + listCT.Size.X / 2 - _view.Size.X / 2) / room, 0, 1);
    }

    /// <summary>Nobody logged in: the service has asked him to, and the list stays as it is.</summary>
    private async Task Load()
    {
        _isLoading = true;
        RequestAnswer<List<ServerInfoDto>>? answered = await OLGameService.I.ServerList();
        _isLoading = false;
        if (!Exists || answered is not { } answer) return;
        if (answer.success) _lastLoadSuccessTime = GameHost.I.Clock.Time;
        else if (answer.message != null) DialogManager.I?.Alert($"获取服务器列表失败({answer.code})");
        initServerList(answer.success ? answer.result ?? [] : null);
        _rewards.ActiveSelf |= answer.success;
        if (answer.success) Delay(OfferDelay, OfferRewards);
    }

    /// <summary>Once, and only while the player looks around here.</summary>
    private void OfferRewards()
    {
        if (_olRewardShowed || !IsActive || DialogManager.I?.IsShowingDialog() == true) return;
        _olRewardShowed = true;
        ActivityUI.I.showOLRewardAuto();
    }

    private void OnLogin(object? param)
    {
        if (IsActive) LoadList();
    }
}
