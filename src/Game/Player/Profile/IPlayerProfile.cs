namespace Yearlight.Player.Profile;

/// <summary>What fights and their results read and change in the player's profile.</summary>
public interface IPlayerProfile
{
    int level { get; }

    long exp { get; }

    /// <summary>All experience that ends the present level.</summary>
    long nextExp { get; }

    /// <summary>How much of the present level is done: 0 to 1.</summary>
    float expPercent { get; }

    int ghost { get; }

    PlayerMissionVO mission { get; }

    IPlayerStatistics Statistics { get; }

    /// <summary>True when a new level is reached.</summary>
    bool AddExp(int v);

    void AddGhost(int v);

    void SavePlayerData();
}
