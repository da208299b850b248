using Yearlight.Online.Protocol;
using Yearlight.Online.Protocol.Messages;
using Yearlight.Online.Sessions;
using Yearlight.Platform.Loop;

namespace Yearlight.Online.Rooms;

/// <summary>Asks the host to keep the player's place for longer while it looks at something else.</summary>
public sealed class AwayRequest(ClientKCPNetCtrl client)
{
    private const double LongestWait = 3;

    private Action<bool>? requestSpecialHandler;
    private Routine? _timeout;

    /// <summary>Asks; no answer within three seconds is a no.</summary>
    public void requestSpecial(SpecialRequestType type, Action<bool> handler)
    {
        if (requestSpecialHandler == null) client.Messages.RegisterEvent(ProtocolIDEnum.MsgSpecialNtf, onMsgSpecialRtf);
        requestSpecialHandler = handler;
        client.SendMsg(new MsgSpecialReq { requestType = type });
        _timeout?.Stop();
        _timeout = GameHost.I.Routines.Delay(client.Owner, LongestWait, () => Answer(false));
    }

    /// <summary>Tells, and expects no answer.</summary>
    public void requestSpecial(SpecialRequestType type) => client.SendMsg(new MsgSpecialReq { requestType = type });

    private void onMsgSpecialRtf(BaseProtocol received)
    {
        var answer = (MsgSpecialNtf)received;
        if (answer.success) client.Self.curSpecialType = answer.requestType;
        Answer(answer.success);
    }

    private void Answer(bool isGranted)
    {
        if (requestSpecialHandler is not { } waiting) return;
        requestSpecialHandler = null;
        client.Messages.RemoveEvent(ProtocolIDEnum.MsgSpecialNtf, onMsgSpecialRtf);
        _timeout?.Stop();
        waiting(isGranted);
    }
}
