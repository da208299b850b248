using Yearlight.Engine.Run;

namespace Yearlight.Modes.Arcade;

/// <summary>Turns a won fight into points.</summary>
public static class MissionScoring
{
    private const int PointsForHit = 20, PointsForSecond = 10;

    /// <param name="fight">With the mission that comes next as its index: the further the run, the more a mission is worth.</param>
    public static WinnerScoreVO calcuteScore(FightModeData fight, GameRunSetting setting, GameModeVO mode) => new()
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
    private static int getTimeScore(int seconds, float lifeRate, GameModeVO mode)
    {
        int free = mode.Fighters > 1 ? 150 : 100;
        return mode.IsAcrade ? Math.Max(0, ((int)(lifeRate * 50) + free - seconds) * PointsForSecond) : 0;
    }
}
