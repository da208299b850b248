using Yearlight.Engine.Events;
using Yearlight.Engine.Run;
using Yearlight.Fighters;

namespace Yearlight.Modes.Arcade;

/// <summary>Counts the points of one fight of the arcade run: what player 2 loses, and how.</summary>
internal sealed class AcradeEventCtrl
{
    private const int MostAttackers = 100, PointsForAttacker = 5, PointsForHp = 2;

    private readonly FightModeData _fightModeData;

    public AcradeEventCtrl(FightModeData fightModeData)
    {
        _fightModeData = fightModeData;
        FighterEvent.listen(FighterEventType.LOSE_HP, OnLostHp);
    }

    public void destroy() => FighterEvent.unListen(FighterEventType.LOSE_HP, OnLostHp);

    private void OnLostHp(FighterMain fighter, object? param)
    {
        if (fighter.getTeam()?.id != TEAMID.P2 || param is not int lost) return;
        int attackers = fighter.Hurt.hurtHistory.Count;
        _fightModeData.missionScore += Math.Min(attackers, MostAttackers) * PointsForAttacker + lost * PointsForHp;
        FightScreen.Hud?.missionFightUI.UpdateScore();
    }
}
