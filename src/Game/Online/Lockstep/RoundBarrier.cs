using Yearlight.Online.Protocol.Messages;
using Yearlight.Online.Sessions;

namespace Yearlight.Online.Lockstep;

/// <summary>
/// Nobody goes on to the next step of a round before all players have reported it. Players are known by their number, which they
/// keep through a lost connection, and each report is repeated until it was confirmed.
/// </summary>
internal sealed class RoundBarrier(ServerKCPService session)
{
    private readonly OrderedDictionary<byte, GameStatusMsg> _reports = [];
    private GameStatusMsg? _first;
    private GameStatusMsg? _confirmed;

    /// <summary>Somebody has seen the end of the round, and others have not.</summary>
    public bool IsEnding => _first is { gameStatus: NetGameState.ROUND_FIN or NetGameState.GAME_FIN };

    public void Reset()
    {
        _reports.Clear();
        _first = _confirmed = null;
    }

    /// <summary>Takes a player's report. At the end of a round or game the first one's view of the fighters holds, and reaches the others at once.</summary>
    public BarrierAnswer Report(ServerNetEventParam param, GameStatusMsg report, int playerCount)
    {
        if (report.gameStatus is not (NetGameState.ROUND_READY or NetGameState.ROUND_START or NetGameState.ROUND_FIN or NetGameState.GAME_FIN))
            return BarrierAnswer.Nothing;
        if (_confirmed?.gameStatus == report.gameStatus)
        {
            session.SendMsg(param.connId, _confirmed);              // the confirmation has not reached this player
            return BarrierAnswer.Nothing;
        }
        bool isEnd = report.gameStatus is NetGameState.ROUND_FIN or NetGameState.GAME_FIN;
        if (!isEnd || _first?.gameStatus != report.gameStatus) _first = report;
        _reports[param.userId] = report;
        if (_reports.Values.Count(other => other.gameStatus == report.gameStatus) < playerCount)
        {
            _first.isSync = false;
            if (isEnd) session.SendMsgExcept(param.connId, _first);
            return BarrierAnswer.Waits;
        }
        (_first.UserID, _first.isSync) = (0, true);
        session.SendMsgToAll(_first);
        _reports.Clear();
        _confirmed = _first;
        _first = null;
        return BarrierAnswer.IsReached;
    }
}
