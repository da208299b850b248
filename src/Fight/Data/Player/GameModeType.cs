namespace Yearlight.Data.Player;

/// <summary>What a mission asks the player to do.</summary>
public enum GameModeType
{
    /// <summary>Play anything to its end.</summary>
    ANY = 0,
    TEAM = 1,

    /// <summary>Win a challenge.</summary>
    EXP = 2,
    ONLINE = 3,

    /// <summary>Clear a whole arcade run.</summary>
    ARCADE_ANY = 4,
    WATCH_AD = 5,
}
