using System.Globalization;
using Yearlight.Online.Protocol.Messages;
using Yearlight.Online.Protocol.Records;

namespace Yearlight.Online.Rooms;

/// <summary>The host's side of a room: settings, and the start.</summary>
public sealed class OLRoomHostCtrl(IRoomScreen UI) : OLRoomBaseCtrl(UI)
{
    private const float _syncRoomStatusInterval = 300;

    private float _syncRoomStatusTimer;

    public override void Start()
    {
        base.Start();
        EnableButtons(true);
    }

    /// <summary>Tells the room's settings at once, and now and then again.</summary>
    public override void Render()
    {
        base.Render();
        if (Lock != StatusLock.START && (_syncRoomStatusTimer -= GameHost.I.Clock.DisplayDelta) <= 0) sendRoomStatus(getCurrentRoomStateMsg(withSelect: false));
    }

    /// <param name="value">The number of the setting's new value, as its button holds it.</param>
    public void changeRoomStatus(StatusType type, string value)
    {
        byte number = byte.Parse(value, CultureInfo.InvariantCulture);
        MsgRoomState msg = getCurrentRoomStateMsg(withSelect: false);
        if (type == StatusType.GAME_MODE) msg.gameMode = (StatusGameMode)number;
        else if (type == StatusType.TIME) msg.timeMode = (StatusTimeMode)number;
        else msg.hpMode = (StatusHPMode)number;
        SendLocked(msg);
    }

    /// <summary>Everybody loads the fight as soon as the host has passed this on.</summary>
    public void sendStartGame()
    {
        MsgRoomState msg = getCurrentRoomStateMsg(withSelect: true);
        msg.startState = 1;
        SendLocked(msg);
    }

    public override void selectFighters()
    {
        if (Lock != StatusLock.START) base.selectFighters();
    }

    protected override void onReceiveState(MsgRoomState msg)
    {
        base.onReceiveState(msg);
        if (Lock == StatusLock.START)
        {
            EnableButtons(false);
        }
        else if (isSendingMsg)
        {
            isSendingMsg = false;
            EnableButtons(true);
        }
    }

    private static MsgRoomState getCurrentRoomStateMsg(bool withSelect)
    {
        OLRoomDto room = Room.roomStatus;
        return new MsgRoomState
        {
            gameMode = room.gameMode, timeMode = room.timeMode, hpMode = room.hpMode, mapSelect = room.mapSelect,
            p1Select = withSelect ? room.p1Select : null, p2Select = withSelect ? room.p2Select : null,
        };
    }

    private void SendLocked(MsgRoomState msg)
    {
        isSendingMsg = true;
        EnableButtons(false);
        sendRoomStatus(msg);
    }

    private void sendRoomStatus(MsgRoomState msg)
    {
        Send(msg);
        _syncRoomStatusTimer = _syncRoomStatusInterval;
    }

    private void EnableButtons(bool isEnabled)
    {
        UI.SetMainBtnEnable(isEnabled);
        UI.SetStatusBtnEnable(isEnabled);
    }
}
