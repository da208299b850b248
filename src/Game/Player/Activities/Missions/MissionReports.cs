using Yearlight.Data.Player;
using Yearlight.Engine.Run;

namespace Yearlight.Player.Activities.Missions;

/// <summary>Tells the day's missions what the player has done, in the game's own words.</summary>
public static class MissionReports
{
    /// <summary>A fight has come to its end, whoever won.</summary>
    public static void FightFinished() => DailyMissionService.I.OnGameModeCompleted(GameModes.Current switch
    {
        { Rival: Rival.Network } => GameModeType.ONLINE,
        { Fighters: > 1 } => GameModeType.TEAM,
        _ => GameModeType.ANY,
    }, isClear: false);

    /// <summary>An arcade run is cleared. Its last fight has been told like any other.</summary>
    public static void ArcadeCleared() => DailyMissionService.I.OnRunCleared();

    public static void ChallengeWon() => DailyMissionService.I.OnGameModeCompleted(GameModeType.EXP, isClear: true);
}
