namespace Yearlight.Player.Profile;

/// <summary>Somebody who plays for the first time, and of whom nothing is kept but the arcade run of this evening.</summary>
public sealed class NewProfile : IPlayerProfile, IPlayerStatistics
{
    private static readonly NewProfile Nobody = new();

    /// <summary>The player's profile; without one offered by the game, a new player's.</summary>
    public static IPlayerProfile Current => GameHost.I.Find<IPlayerProfile>() ?? Nobody;

    public int level => 1;

    public long exp => 0;

    public long nextExp => 512;

    public float expPercent => 0;

    public int ghost => 0;

    public PlayerMissionVO mission { get; } = new();

    public IPlayerStatistics Statistics => this;

    public bool AddExp(int v) => false;

    public void AddGhost(int v) { }

    public void SavePlayerData() { }

    public void AddFighterUseCount(string? fighterId) { }

    public void AddFighterWinCount(string? fighterId) { }

    public void AddFighterLoseCount(string? fighterId) { }

    public void UpdateFighterMaxHits(string? fighterId, int maxHits) { }

    public void AddAcradePassCount() { }

    public void UpdateAcradeHighestScore(long score) { }

    public void UpdateAcradeMinPassTime(int passTime) { }
}
