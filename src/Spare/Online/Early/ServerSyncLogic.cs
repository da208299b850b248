using Yearlight.Online.Protocol;
using Yearlight.Online.Protocol.Messages;
using Yearlight.Online.Sessions;

namespace Yearlight.Spare.Online.Early;

/// <summary>
/// The first and plainest lockstep: at a fixed beat, everybody's keys go out as soon as everybody has sent some. One slow player
/// stops all, which is why fights don't use it; it serves to try a connection.
/// </summary>
public sealed class ServerSyncLogic(ServerKCPService session, GameNetUtils loops, int playerCount = 1) : IServerLogic
{
    private const float Beat = 0.06f;

    private static readonly OLLogger log = ServerKCPNetCtrl.log;

    private readonly OrderedDictionary<byte, short> inputDict = [];
    private uint _loop;
    private bool gameStart;
    private bool _waitingInputs;

    /// <summary>The last frame that went out; they count from 1.</summary>
    public uint gameFrame { get; private set; }

    public void Init() => session.Messages.RegisterEvent(ProtocolIDEnum.MsgKeyInputReq, OnMsgPlayerInputReq);

    public void Start() => _loop = loops.RunLoop(Beat, SendFrameDataLoop);

    public void Stop()
    {
        loops.StopRunLoop(_loop);
        gameStart = false;
    }

    public void Update() { }

    public void Destroy()
    {
        session.Messages.RemoveEvent(ProtocolIDEnum.MsgKeyInputReq, OnMsgPlayerInputReq);
        Stop();
    }

    private void SendFrameDataLoop()
    {
        int players = session.GetAllUserID().Count;
        if (!gameStart && players < playerCount)
        {
            log.LogDebug($"等待玩家加入 {players} / {playerCount}");
            return;
        }
        if (!gameStart)
        {
            (gameStart, gameFrame) = (true, 0);
            GlobalServerEvent.DispatchGameEvent(GlobalServerEvent.GameEventType.GAME_START);
        }
        _waitingInputs = !TrySendInputs(players);
        if (_waitingInputs) log.LogDebug($"[SERVER LOGIC] 等待玩家输入...");
    }

    private void OnMsgPlayerInputReq(ServerNetEventParam param)
    {
        inputDict[param.userId] = ((MsgPlayerInputReq)param.msg).keyDown;
        if (_waitingInputs) _waitingInputs = !TrySendInputs(session.GetAllUserID().Count);
    }

    private bool TrySendInputs(int players)
    {
        if (inputDict.Count < players) return false;
        var keys = new FrameInput { inputDict = new(inputDict) };
        inputDict.Clear();
        session.SendMsgToAll(new MsgPlayerInputNtf { frameInputDict = { [++gameFrame] = keys } });
        log.LogDebug($"[SERVER LOGIC] sync game frame {gameFrame}");
        return true;
    }
}
