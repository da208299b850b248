using Yearlight.App.Kit;
using Yearlight.App.Kit.Dialogs;
using Yearlight.App.Kit.Focus;
using Yearlight.Battle.Scenes;
using Yearlight.Data.Fighters;
using Yearlight.Engine.Models;
using Yearlight.Engine.Run;
using Yearlight.Input.Menus;
using Yearlight.Online.Hall;
using Yearlight.Online.Protocol.Messages;
using Yearlight.Online.Protocol.Records;
using Yearlight.Online.Rooms;
using Yearlight.Online.Sessions;
using Yearlight.Platform.Loop;

namespace Yearlight.Ui.Online;

/// <summary>The room: who is in it, whom they have picked and what they agree on, until the host begins the fight.</summary>
public sealed partial class OLRoomStageUI : OLSubStageUI, IRoomScreen
{
    private const double ShortestStart = 3;

    /// <summary>The start that is on its way; 0 for none.</summary>
    private int _start;
    private int _starts;

    /// <summary>The control of this player's role: there is one at most.</summary>
    public OLRoomHostCtrl? OLRoomHostCtrl { get; private set; }

    public OLRoomClientCtrl? OLRoomClientCtrl { get; private set; }

    private static OLRoomModel Room => OLRoomModel.I;

    /// <summary>Whoever has chosen, as after a fight, wants to go on.</summary>
    private FocusBtnImg FirstStep
    {
        get
        {
            RoomSelectDto? own = OLRoomHostCtrl != null ? Room.roomStatus.p1Select : Room.roomStatus.p2Select;
            if (own?.isSelected(OLRoomUtils.FighterCount(Room.roomStatus.gameMode)) != true) return _selectBtn;
            return OLRoomHostCtrl != null ? startBtn : readyBtn;
        }
    }

    private OLRoomBaseCtrl? Control => OLRoomHostCtrl ?? (OLRoomBaseCtrl?)OLRoomClientCtrl;

    public override void Init()
    {
        if (ClientKCPNetCtrl.I is not { } client) return;
        client.StopFindHost();
        client.gameState = NetGameState.PREPAIR;
        switchHostOrClient();
        Buttons.Focus(FirstStep);
        UpdateRoomName();
        UpdateStatusUI();
        updatePlayerInfo();
    }

    public override void UnInit()
    {
        OLRoomHostCtrl?.Stop();
        OLRoomClientCtrl?.Stop();
        (OLRoomHostCtrl, OLRoomClientCtrl) = (null, null);
        _start = 0;
    }

    /// <summary>A fight that is loading can't be left; everything else can, after a question.</summary>
    public override void GoBack()
    {
        if (_start == 0) DialogManager.I?.Confirm("确定离开房间？", static () => OLStageUI.I?.BackToMenu(), defaultSelectYes: false);
    }

    public void switchHostOrClient()
    {
        bool isHost = ClientKCPNetCtrl.I?.playerInfo.IsUserType(PlayerUserType.HOST) == true;
        (hostUIGroup.ActiveSelf, clientUIGroup.ActiveSelf) = (isHost, !isHost);
        if (isHost)
        {
            OLRoomClientCtrl?.Stop();
            OLRoomClientCtrl = null;
            if (OLRoomHostCtrl == null) (OLRoomHostCtrl = new OLRoomHostCtrl(this)).Start();
        }
        else
        {
            OLRoomHostCtrl?.Stop();
            OLRoomHostCtrl = null;
            if (OLRoomClientCtrl == null) (OLRoomClientCtrl = new OLRoomClientCtrl(this)).Start();
        }
    }

    public void UpdateRoomName()
    {
        roomNameTxt.Content = "房间：" + Room.roomName;
        passTxt.Content = string.IsNullOrEmpty(Room.roomPass) ? "开放中" : "密码：" + Room.roomPass;
    }

    public void UpdateStatusUI()
    {
        OLRoomDto room = Room.roomStatus;
        foreach (RoomStatusBtn btn in roomStatusBtns)
            btn.select = $"{btn.statusType switch { StatusType.HP => (int)room.hpMode, StatusType.TIME => (int)room.timeMode, _ => (int)room.gameMode }}";
        foreach (OLRoomSelectGroup side in oLRoomSelectGroups) side.updateSelects(room);
        ShowGround();
        if (GlobalModel.I.mapModel.IsExistMap(room.mapSelect)) mapSelectUI.setData(GlobalModel.I.mapModel.GetMapParam(room.mapSelect));
        startBtn.Interactable = Room.IsAllPlayerReady();
        bool isReady = room.lockState == StatusLock.READY, hadFocus = readyBtn.HasFocus || cancelReadyBtn.HasFocus;
        (readyBtn.ActiveSelf, cancelReadyBtn.ActiveSelf) = (!isReady, isReady);
        if (isReady) cancelReadyBtn.Interactable = true;
        if (hadFocus) Buttons.Focus(isReady ? cancelReadyBtn : readyBtn);
        energyBar.Init();
        ShowNextStep();
    }

    /// <summary>Somebody who leaves while the fight is loading takes the fight with him.</summary>
    public void updatePlayerInfo()
    {
        foreach (OLRoomSelectGroup side in oLRoomSelectGroups)
            side.updatePlayerInfo(Room.getPlayerByUserType(side.team == TEAMID.P1 ? PlayerUserType.HOST : PlayerUserType.CLIENT));
        ShowGround();
        playerCountTxt.Content = $"玩家：{Room.roomStatus.playerNum}/{Room.roomStatus.maxPlayerNum}";
        ShowNextStep();
        if (_start != 0 && Room.roomStatus.playerNum < Room.roomStatus.maxPlayerNum) CancelStart();
    }

    public void SetMainBtnEnable(bool v)
    {
        foreach (FocusBtnImg btn in mainBtns) btn.Interactable = v;
        if (v && !Room.IsAllPlayerReady()) startBtn.Interactable = false;
    }

    public void SetStatusBtnEnable(bool v)
    {
        Log.Info($"SetStatusBtnEnable {v}");
        foreach (RoomStatusBtn btn in roomStatusBtns) btn.isEnable = v;
    }

    public void SetReadyBtnEnable(bool v) => readyBtn.Interactable = cancelReadyBtn.Interactable = v;

    public void Ready()
    {
        if (OLRoomClientCtrl?.checkEnergy() == true) OLRoomClientCtrl.sendReady();
    }

    public void CancelReady() => OLRoomClientCtrl?.sendCancelReady();

    public void StartGame()
    {
        if (Room.roomStatus.playerNum < Room.roomStatus.maxPlayerNum) Log.Warning("玩家数量不足");
        else if (!Room.IsAllPlayerReady()) Log.Warning("还有玩家没有准备");
        else if (OLRoomHostCtrl?.checkEnergy() == true)
        {
            OLRoomUtils.fillRoomStatus(Room.roomStatus);
            OLRoomHostCtrl.sendStartGame();
        }
    }

    public void selectFighters() => Control?.selectFighters();

    /// <summary>Another stage, by chance.</summary>
    public void selectMap() => ClientKCPNetCtrl.I?.SendMsg(new MsgRoomState { mapSelect = GlobalModel.I.mapModel.GetRandomMapId() ?? "" });

    public void RenameRoom() => OLRoomNameDialog.Ask(new OLRoomNameParamVO
    {
        title = "修改房间",
        roomName = Room.roomName,
        needPass = !string.IsNullOrEmpty(Room.roomPass),
        roomPass = Room.roomPass,
        handler = static edited => ClientKCPNetCtrl.I?.SendMsg(new MsgRoomName { roomName = edited.roomName, roomPass = edited.needPass ? edited.roomPass : "" }),
    });

    public void GameWillStart()
    {
        SetMainBtnEnable(false);
        SetStatusBtnEnable(false);
        ClientKCPNetCtrl.I!.gameState = NetGameState.ENTER_GAME;
        _start = ++_starts;
        _keyBar.ActiveSelf = false;                 // the loading bar takes its place
        ShowNextStep();
        LoadGame(_start).Report("Loading the chosen fighters");
    }

    public OLRoomSelectGroup? GetSelectGroup(TEAMID team) => oLRoomSelectGroups.Find(side => side.team == team);

    protected override void DisplayFrame()
    {
        OLRoomClientCtrl?.Render();
        OLRoomHostCtrl?.Render();
        _typingKeys.ActiveSelf = _start == 0 && UiHost.I.Typing != null;
    }

    protected override void ReadMoreKeys(MenuInput keys)
    {
        if (keys.WantsBack()) GoBack();
    }

    /// <summary>Goes on to the fight, unless the room has changed its mind meanwhile.</summary>
    private async Task LoadGame(int start)
    {
        double begun = GameHost.I.Clock.Time;
        GlobalUI.I!.Loader.show();
        try
        {
            OLRoomUtils.applyRoomStatus();
            GlobalCtrl.I.ClearGameAssetCache();
            await GlobalCtrl.I.LoadGameFighters(GlobalUI.I.Loader.setProcess);
        }
        catch (Exception failure)
        {
            Log.Error("Loading the chosen fighters", failure);
            if (Exists && start == _start) DialogManager.I?.Alert("这场对战没能载入。", static () => OLStageUI.I?.BackToMenu());
            return;
        }
        finally
        {
            if (start == _start || !Exists) GlobalUI.I.Loader.hide();
        }
        if (!Exists || start != _start) return;
        Delay((float)Math.Max(0, begun + ShortestStart - GameHost.I.Clock.Time), () =>
        {
            if (start == _start) GlobalCtrl.I.LoadScene(SceneNames.Order);
        });
    }

    private void CancelStart()
    {
        _start = 0;
        _keyBar.ActiveSelf = true;
        GlobalUI.I?.Loader.hide();
        ClientKCPNetCtrl.I!.gameState = NetGameState.PREPAIR;
        Control?.requestCurrentRoomStatus();
    }

    /// <summary>Behind each side the colours of its people.</summary>
    private void ShowGround() =>
        _ground.Show(oLRoomSelectGroups[0].people ?? SeriesType.SELLUM, oLRoomSelectGroups[1].people ?? SeriesType.CORVAN);

    /// <summary>Says in a few words what the room waits for.</summary>
    private void ShowNextStep()
    {
        OLRoomDto room = Room.roomStatus;
        bool isFull = room.playerNum >= room.maxPlayerNum;
        _nextStep.Content = _start != 0 ? "即将开始对战..."
            : !isFull ? "等待对手加入"
            : OLRoomHostCtrl == null ? room.lockState == StatusLock.READY ? "等待房主开战" : "选好人物后点准备"
            : Room.IsAllPlayerReady() ? "对手准备好了" : "等待对手准备";
    }
}
