using Yearlight.Engine.Run;
using Yearlight.Modes.Versus;
using Yearlight.Online.Protocol.Messages;
using Yearlight.Online.Protocol.Records;
using Yearlight.Online.Sessions;

namespace Yearlight.Modes.Online;

/// <summary>The round is decided once both machines have seen its end; so is the match.</summary>
public sealed class OLSingleEndCtrl(OLSingleGameCtrl mode, OnlineRounds online) : SingleEndCtrl(mode)
{
    public override void roundFinish(GameModeCtrlConst.RoundFinishType type)
    {
        base.roundFinish(type);
        online.OnRoundFinish();
    }

    protected override bool isSkipEnable() => false;

    protected override bool prepair() => online.IsReached(NetGameState.ROUND_FIN) && base.prepair();

    protected override bool gameFinish()
    {
        if (!online.IsMatchOver()) return false;
        GameRunModel.I.OLParam.recordGameFinish(Own.winCount > 1);
        return base.gameFinish();
    }

    private static FighterGoupVO Own => ClientKCPNetCtrl.I?.playerInfo.userType == PlayerUserType.CLIENT ? FightData.enemyGroup : FightData.playerGroup;
}
