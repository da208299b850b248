using Yearlight.App.Kit.Dialogs;
using Yearlight.Engine.Run;
using Yearlight.Online.Protocol;
using Yearlight.Online.Protocol.Messages;
using Yearlight.Online.Protocol.Records;
using Yearlight.Online.Sessions;
using Yearlight.Player;
using Yearlight.Player.Ads;
using Yearlight.Player.Ads.Analytics;
using Yearlight.Player.Saves;

namespace Yearlight.Online.Rooms;

/// <summary>
/// What happens in a room while its screen is on. Nothing that a player does there counts before the host has passed it on: what was
/// pressed stays locked until then.
/// </summary>
public abstract class OLRoomBaseCtrl(IRoomScreen UI)
{
    private const float RequestInterval = 3;
    private const int TriesInRoom = 120, TriesInFight = 10, EnergyOfVideo = 5;

    private float _requestCurrentRoomTTLTime = RequestInterval;

    protected IRoomScreen UI { get; } = UI;

    /// <summary>Something was sent, and the host has not passed it on yet.</summary>
    protected bool isSendingMsg { get; set; }

    protected static OLRoomModel Room => OLRoomModel.I;

    protected static StatusLock Lock => Room.roomStatus.lockState;

    private static ClientKCPNetCtrl Client => ClientKCPNetCtrl.I!;

    private static bool IsLocal => OLManager.OLMode == OLMode.LAN;

    public virtual void Start()
    {
        if (IsLocal) Client.SetTimeOut(TriesInRoom);
        Client.Messages.RegisterEvent(ProtocolIDEnum.MsgRoomStatus, OnState);
        Client.Messages.RegisterEvent(ProtocolIDEnum.MsgRoomName, onReceiveName);
        Client.Messages.RegisterEvent(ProtocolIDEnum.JoinRoom, onReceiveJoin);
        Client.Messages.RegisterEvent(ProtocolIDEnum.MsgRoomRtt, onReceiveRtt);
        Client.AddEventListener(clientHandler);
        OLManager.I!.onPlayerExit += onReceiveExit;
        requestCurrentRoomStatus();
    }

    public virtual void Stop()
    {
        if (OLManager.I is { } manager) manager.onPlayerExit -= onReceiveExit;
        if (ClientKCPNetCtrl.I is not { } client) return;
        client.Messages.RemoveEvent(ProtocolIDEnum.MsgRoomStatus, OnState);
        client.Messages.RemoveEvent(ProtocolIDEnum.MsgRoomName, onReceiveName);
        client.Messages.RemoveEvent(ProtocolIDEnum.JoinRoom, onReceiveJoin);
        client.Messages.RemoveEvent(ProtocolIDEnum.MsgRoomRtt, onReceiveRtt);
        client.RemoveEventListener(clientHandler);
    }

    /// <summary>Once a display frame.</summary>
    public virtual void Render()
    {
        if ((_requestCurrentRoomTTLTime -= GameHost.I.Clock.DisplayDelta) > 0) return;
        _requestCurrentRoomTTLTime = RequestInterval;
        Send(new MsgRequest { requestType = RequestType.RoomTTL });
    }

    /// <summary>The answer names everybody in the room.</summary>
    public void requestCurrentRoomStatus() => Send(new MsgRequest { requestType = RequestType.RoomStatus });

    public virtual void selectFighters() => OLManager.I!.Picks.GoSelect(
        Room.roomStatus.gameMode == StatusGameMode.TEAM ? OLSelectType.FIGHTER_TEAM : OLSelectType.FIGHTER_SINGLE);

    /// <summary>Whether the player may fight now. Without energy he is offered some for a video, and has to press again.</summary>
    public bool checkEnergy()
    {
        if (IsLocal || PlayerCtrl.I.playerModel.OlEnergy > 0) return true;
        DialogManager.I?.Confirm("体力不足，看广告补充5点体力？", static () =>
            RewardedVideo.PlayOnce(AnalyticsEvent.AD_VIDEO_OL_ENERGY, RefillEnergy, static () => DialogManager.I?.Alert("加载广告失败，请稍候重试")));
        return false;
    }

    /// <summary>Rooms on servers cost energy.</summary>
    public void costEnergy()
    {
        if (!IsLocal) PlayerCtrl.I.playerModel.OlEnergy--;
    }

    protected static void Send(BaseProtocol msg) => Client.SendMsg(msg);

    /// <summary>The host has said how the room stands.</summary>
    protected virtual void onReceiveState(MsgRoomState msg)
    {
        Room.updateRoomStatus(msg);
        ShowRoom();
        if (Lock != StatusLock.START) return;
        costEnergy();
        onGameWillStart();
    }

    private void onGameWillStart()
    {
        if (IsLocal) Client.SetTimeOut(TriesInFight);
        GameRunModel.I.OLParam.recordGameStart();               // the last match is not won again
        UI.GameWillStart();
    }

    private static void RefillEnergy()
    {
        PlayerCtrl.I.playerModel.OlEnergy += EnergyOfVideo;
        DialogManager.I?.Alert($"恢复了{EnergyOfVideo}点体力");
        GameSaver.SavePlayerData();
    }

    private void OnState(BaseProtocol msg) => onReceiveState((MsgRoomState)msg);

    private void onReceiveName(BaseProtocol received)
    {
        var msg = (MsgRoomName)received;
        (Room.roomName, Room.roomPass) = (msg.roomName, msg.roomPass);
        UI.UpdateRoomName();
    }

    private void onReceiveRtt(BaseProtocol msg)
    {
        Room.updatePlayerRtt((MsgRoomRtt)msg);
        UI.updatePlayerInfo();
    }

    private void onReceiveJoin(BaseProtocol msg) => requestCurrentRoomStatus();

    private void onReceiveExit(PlayerInfo player)
    {
        if (player.IsUserType(PlayerUserType.HOST)) OLManager.GoToMenu("房间已关闭");
        else ShowRoom();
    }

    private void ShowRoom()
    {
        UI.UpdateStatusUI();
        UI.updatePlayerInfo();
    }

    private void clientHandler(ClientNetEventType type, object? param)
    {
        bool isBack = type == ClientNetEventType.CLIENT_RE_CONN_INITED && OLManager.I!.Picks.selectingType == OLSelectType.NONE;
        if (isBack || type == ClientNetEventType.CLIENT_INITED) requestCurrentRoomStatus();
    }
}
