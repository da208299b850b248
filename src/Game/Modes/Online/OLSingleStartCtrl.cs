using Yearlight.Engine.Run;
using Yearlight.Modes.Versus;
using Yearlight.Online.Protocol.Messages;

namespace Yearlight.Modes.Online;

/// <summary>Both players see the round begin, and get control, together.</summary>
public sealed class OLSingleStartCtrl(OLSingleGameCtrl mode, OnlineRounds online) : SingleStartCtrl(mode)
{
    protected override bool isSkipEnable() => false;

    protected override bool transInHold() => online.IsReached(NetGameState.ROUND_READY) && base.transInHold();

    protected override bool finish()
    {
        if (!online.IsReached(NetGameState.ROUND_START)) return false;
        GameRunModel.I.OLParam.recordGameStart();
        return base.finish();
    }
}
