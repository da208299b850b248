using Yearlight.Online.Protocol;
using Yearlight.Online.Protocol.Messages;
using Yearlight.Online.Sessions;

namespace Yearlight.Online.Lockstep;

/// <summary>
/// The player's side of a round in lockstep: it sends the local keys ahead to the host and hands out what the host has made of
/// everybody's keys, one logic frame after the other. The hosting player's machine runs it like any other.
/// </summary>
public sealed class ClientGameLogic(ClientKCPNetService session) : IKeySending
{
    /// <summary>Keys are meant for this frame after the next one at the earliest: the way to the host and back takes time.</summary>
    private const uint FramesAhead = 2;

    /// <summary>How many further frames they also cover, should the next message be late.</summary>
    private const byte futureFrameNum = 29;

    private const long ResendAfter = 900, LeastGap = 20;            // ms
    private const int AskLostAfter = 60, AskLostAgain = 30;         // logic steps
    private const double AskStartAgain = 1, AskRestAgain = 1;       // seconds
    private const int MostRestRequests = 15;                        // a line that breaks again meanwhile is back by then
    private const byte FirstUser = 1;
    private const int SendStateEvery = 20;

    private static readonly OLLogger log = ClientKCPNetCtrl.log;

    private readonly PlayerInputQueue _inputQueue = new(session.Clock);
    private readonly Dictionary<uint, double> _sendInputTimeDict = [];
    private ClientTimeSyncManager? _timeSync;
    private GetCurrentInputState? getCurrentInputState;
    private GetCurrentGameStatus? getCurrentGameStatus;
    private PlayerInputRecorderSimple _received = new();
    private int _delayFrameId;
    private long _nextSendInputTime;
    private long _lastSendInputTime;
    private short? _lastSentKey;
    private double _inputFrameDelay;
    private double _nextStartRequest, _nextRestRequest;
    private int _restRequests;
    private int sendStateTimes;

    /// <summary>The next frame of the round to be simulated.</summary>
    public uint clientFrameId { get; private set; }

    private bool IsSending => getCurrentInputState != null;

    private long HostTime => _timeSync?.GetServerTimestamp() ?? session.Clock.UnixMs;

    public void Init() { }

    public void OnConnected()
    {
        OnDisconnected();
        session.Messages.RegisterEvent(ProtocolIDEnum.MsgKeyInputNtf, OnMsgKeyInputNtf);
        _timeSync = new ClientTimeSyncManager(session);             // another host has another clock
        _timeSync.Start();
    }

    public void OnDisconnected()
    {
        StopSendInput();
        if (_timeSync == null) return;
        session.Messages.RemoveEvent(ProtocolIDEnum.MsgKeyInputNtf, OnMsgKeyInputNtf);
        _timeSync.Stop();
        _timeSync = null;
    }

    public void OnUpdate()
    {
        if (!IsSending) return;
        AskForStart();
        if (clientFrameId == 0) return;                             // the round has not begun
        _inputQueue.Push(getCurrentInputState!());
        short mask = _inputQueue.GetMergedInput();
        long now = HostTime;
        if (now >= _nextSendInputTime || (mask != _lastSentKey && now - _lastSendInputTime >= LeastGap)) SendWindow(mask, now);
    }

    public void StartSendInput(GetCurrentInputState keys, GetCurrentGameStatus status)
    {
        if (IsSending) return;
        Forget();
        (getCurrentInputState, getCurrentGameStatus) = (keys, status);
        _received = new PlayerInputRecorderSimple();
        // The host starts a round when clocks were compared. One player's request is enough: who was first in the room asks only
        // when nobody else has.
        bool leavesItToOthers = session.Self.UserId == FirstUser && _timeSync?.IsSynchronised == true;
        _nextStartRequest = session.Clock.Seconds + (leavesItToOthers ? AskStartAgain : 0);
    }

    public void StopSendInput()
    {
        (getCurrentInputState, getCurrentGameStatus) = (null, null);
        Forget();
    }

    /// <summary>Once in each logic step: everybody's keys in the next frame by user id.</summary>
    /// <param name="runImmediate">More than the next frame waits: this machine lags behind.</param>
    /// <returns>False: the frame has not come, and the fight has to wait.</returns>
    public bool RenderInput(out OrderedDictionary<byte, short> input, out bool runImmediate)
    {
        runImmediate = false;
        if (!IsSending || _received.GetCurrentInput(clientFrameId) is not { } keys)
        {
            input = [];
            if (IsSending) AwaitFrame();
            return false;
        }
        input = keys;
        _delayFrameId = 0;
        if (_sendInputTimeDict.Remove(clientFrameId, out double sent)) _inputFrameDelay = session.Clock.Seconds - sent;
        clientFrameId++;
        runImmediate = clientFrameId + 1 < _received.GetMaxFrameId();
        if (runImmediate) log.LogDebug($"runImmediate! {clientFrameId} + 1 < {_received.GetMaxFrameId()}");
        return true;
    }

    /// <summary>The round has ended elsewhere, and the next frame is not here. The host still knows how it came to that; false: it does not answer.</summary>
    public bool AwaitRest()
    {
        if (session.Clock.Seconds < _nextRestRequest) return true;
        if (_restRequests++ == MostRestRequests) return false;
        _nextRestRequest = session.Clock.Seconds + AskRestAgain;
        session.SendMsg(new MsgLostFrameReq { fromFrameId = clientFrameId });
        return true;
    }

    /// <summary>How long a key takes to come back from the host, ms.</summary>
    public long getInputDelay() => (long)Math.Clamp(_inputFrameDelay * 1000, 0, 5000);

    /// <summary>Each 20th call tells the host how this machine sees the fight; the host compares.</summary>
    public void sendState()
    {
        if (sendStateTimes++ < SendStateEvery) return;
        sendStateTimes = 0;
        if (getCurrentGameStatus?.Invoke() is { } status) session.SendMsg(status);
    }

    private void Forget()
    {
        _inputQueue.Clear();
        _sendInputTimeDict.Clear();
        clientFrameId = 0;
        _delayFrameId = sendStateTimes = _restRequests = 0;
        _nextRestRequest = 0;
        _lastSentKey = null;
        _nextSendInputTime = _lastSendInputTime = 0;
        _inputFrameDelay = 0;
    }

    private void AskForStart()
    {
        if (!_received.IsEmpty || session.Clock.Seconds < _nextStartRequest) return;
        _nextStartRequest = session.Clock.Seconds + AskStartAgain;
        _timeSync?.SyncTime();
    }

    private void SendWindow(short mask, long now)
    {
        uint first = clientFrameId + FramesAhead;
        if (first + futureFrameNum < _received.GetMaxFrameId())             // the host is past all of it: catch up first
        {
            log.LogDebug($"KeyInput futureFrameId timeout! {first}");
            return;
        }
        session.SendMsg(new MsgPlayerInputReq { keyDown = mask, gameFrame = first, futureFrameNum = futureFrameNum });
        log.LogDebug($"KeyInput : 在{clientFrameId}帧 : 发送操作: {new PlayerInputStateDto(mask)}"
            + $" ( {first} - {first + futureFrameNum} )帧！ 间隔 {now - _lastSendInputTime}ms");
        (_lastSendInputTime, _nextSendInputTime, _lastSentKey) = (now, now + ResendAfter, mask);
        _sendInputTimeDict[first] = session.Clock.Seconds;
    }

    private void OnMsgKeyInputNtf(BaseProtocol msg)
    {
        OrderedDictionary<uint, FrameInput> frames = ((MsgPlayerInputNtf)msg).frameInputDict;
        if (!IsSending || frames.Count == 0) return;
        _received.AddInput(frames);
        log.LogDebug($"KeyInput 在第{clientFrameId}+{_delayFrameId}帧({HostTime}ms)收到第 {frames.GetAt(0).Key} - {frames.GetAt(frames.Count - 1).Key} 帧的操作！ ping {session.getSrtt()} , delay {_inputFrameDelay}");
    }

    private void AwaitFrame()
    {
        log.LogDebug($"等待服务端消息中... ");
        if (++_delayFrameId < AskLostAfter || _delayFrameId % AskLostAgain != 0) return;
        (uint from, uint to) = _received.GetLostFrames();
        if (to == 0) return;
        log.LogDebug($"requestLostFrames : {from} - {to}");
        session.SendMsg(new MsgLostFrameReq { fromFrameId = from, toFrameId = to });
    }
}
