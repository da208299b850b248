namespace Yearlight.Engine.Run;

/// <summary>Who moves the fighters of the other side.</summary>
public enum Rival
{
    Computer,

    /// <summary>A friend at the same keyboard.</summary>
    Player2,

    /// <summary>Nobody has to: it is there to be struck, and player 2's keys may move it.</summary>
    Dummy,

    Network,
}
