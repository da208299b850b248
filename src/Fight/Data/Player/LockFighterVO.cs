namespace Yearlight.Data.Player;

/// <summary>What locks a fighter or an assist.</summary>
public sealed class LockFighterVO
{
    public string fighterId { get; set; } = "";

    /// <summary>The player's level from which this no longer locks; 0: only buying opens it.</summary>
    public int unLockLv { get; set; }

    /// <summary>The price. Nobody is sold for 0.</summary>
    public int unLockGhost { get; set; }
}
