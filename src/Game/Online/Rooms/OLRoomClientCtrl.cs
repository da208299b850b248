using Yearlight.Online.Protocol.Messages;

namespace Yearlight.Online.Rooms;

/// <summary>The guest's side of a room: ready or not.</summary>
public sealed class OLRoomClientCtrl(IRoomScreen UI) : OLRoomBaseCtrl(UI)
{
    private const byte Ready = 1, NotReady = 2;

    public override void Start()
    {
        base.Start();
        UI.SetStatusBtnEnable(false);
    }

    public void sendReady() => SendReadiness(Ready);

    public void sendCancelReady() => SendReadiness(NotReady);

    public override void selectFighters()
    {
        if (Lock == StatusLock.NONE) base.selectFighters();
    }

    protected override void onReceiveState(MsgRoomState msg)
    {
        base.onReceiveState(msg);
        if (Lock != StatusLock.NONE)
        {
            UI.SetMainBtnEnable(false);
            UI.SetStatusBtnEnable(false);
            UI.SetReadyBtnEnable(Lock == StatusLock.READY);
        }
        else if (isSendingMsg)
        {
            UI.SetMainBtnEnable(true);
            UI.SetReadyBtnEnable(true);
        }
        isSendingMsg = false;
    }

    private void SendReadiness(byte readyState)
    {
        isSendingMsg = true;
        UI.SetMainBtnEnable(false);
        Send(new MsgRoomState { readyState = readyState });
    }
}
