namespace Yearlight.Player.Profile;

/// <summary>Counts what the player does in his fights. Nothing is saved by it.</summary>
public interface IPlayerStatistics
{
    void AddFighterUseCount(string? fighterId);

    void AddFighterWinCount(string? fighterId);

    void AddFighterLoseCount(string? fighterId);

    void UpdateFighterMaxHits(string? fighterId, int maxHits);

    void AddAcradePassCount();

    void UpdateAcradeHighestScore(long score);

    /// <param name="passTime">Seconds.</param>
    void UpdateAcradeMinPassTime(int passTime);
}
