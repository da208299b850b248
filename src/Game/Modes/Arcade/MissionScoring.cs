using Yearlight.Engine;
using Yearlight.Engine.Run;

namespace Yearlight.Modes.Arcade;

/// <summary>Turns a won fight into points.</summary>
public static class MissionScoring
{
    private const int PointsForHit = 20, PointsForSecond = 10;

    /// <param name="fight">With the mission that comes next as its index: the further the run, the more a mission is worth.</param>
    public static WinnerScoreVO calcuteScore(FightModeData fight, GameRunSetting setting, GameConst.GameMode mode) => new()
    {
        baseScore = ((int)(setting.lifeRate * 300) + 700) * fight.missionIndex,
        hitsScore = fight.playerGroup.maxHits * PointsForHit,
        perfectScore = fight.playerGroup.perfectCount * (int)(setting.lifeRate * 10000),
        hardScore = getHardScore(setting.comLevel),
        timeScore = getTimeScore(fight.gameTimeSec, setting.lifeRate, mode),
    };

    private static int getHardScore(int comLevel) => comLevel switch
    {
        2 => 100,
        3 => 500,
        4 => 1000,
        5 => 3000,
        6 => 5000,
        _ => 0,
    };

    /// <summary>Teams have more time before a second costs points.</summary>
    private static int getTimeScore(int seconds, float lifeRate, GameConst.GameMode mode)
    {
        int free = mode switch { GameConst.GameMode.SINGLE_ACRADE => 100, GameConst.GameMode.TEAM_ACRADE => 150, _ => -1 };
        return free < 0 ? 0 : Math.Max(0, ((int)(lifeRate * 50) + free - seconds) * PointsForSecond);
    }
}
