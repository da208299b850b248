using Yearlight.Engine.Run;

namespace Yearlight.Player.Profile;

/// <summary>Where the modes note down how the player fares. None of it saves by itself.</summary>
public sealed class PlayerStatisticsCtrl
{
    /// <summary>No run is cleared faster: shorter times are mistakes.</summary>
    private const int ShortestPassTime = 30;

    private static PlayerStatisticsVO Statistics => PlayerCtrl.I.playerModel.statistics;

    /// <summary>The record of the arcade form that is played; nothing in other modes.</summary>
    public AcradeStatisticsVO? getAcradeStatistics() => GameModes.Current switch
    {
        { IsAcrade: false } => null,
        { Fighters: 1 } => Statistics.singleStatistics,
        _ => Statistics.teamStatistics,
    };

    public void AddAcradePassCount()
    {
        if (getAcradeStatistics() is { } arcade) arcade.PassCount++;
    }

    public void UpdateAcradeHighestScore(long score)
    {
        if (getAcradeStatistics() is { } arcade) arcade.HighestScore = Math.Max(arcade.HighestScore, score);
    }

    public void UpdateAcradeMinPassTime(int passTime)
    {
        if (passTime < ShortestPassTime || getAcradeStatistics() is not { } arcade) return;
        if (arcade.minPassTime < ShortestPassTime || passTime < arcade.minPassTime) arcade.minPassTime = passTime;
    }

    public FighterStatisticsVO getOrNewFighterStatistics(string fighterId)
    {
        if (Statistics.fighterStatistics.Find(fighter => fighter.fighterId == fighterId) is { } known) return known;
        var first = new FighterStatisticsVO { fighterId = fighterId };
        Statistics.fighterStatistics.Add(first);
        return first;
    }

    public void AddFighterUseCount(string? id)
    {
        if (id != null) getOrNewFighterStatistics(id).useCount++;
    }

    public void AddFighterWinCount(string? id)
    {
        if (id != null) getOrNewFighterStatistics(id).winCount++;
    }

    public void AddFighterLoseCount(string? id)
    {
        if (id != null) getOrNewFighterStatistics(id).loseCount++;
    }

    public void UpdateFighterMaxHits(string? id, int maxHits)
    {
        if (id == null || maxHits <= 0) return;
        FighterStatisticsVO fighter = getOrNewFighterStatistics(id);
        fighter.maxHits = Math.Max(fighter.maxHits, maxHits);
    }
}
