namespace Yearlight.Engine.Run;

/// <summary>What sets a game mode apart from the others.</summary>
/// <param name="Caption">Its name in the strip at the upper edge.</param>
/// <param name="Rival">Who moves the other side.</param>
/// <param name="Fighters">How many are chosen for a side; none where the mode brings its own.</param>
/// <param name="ChosenSides">For how many sides they are chosen on the selection screen.</param>
/// <param name="Selection">The scene of that choice, to which a paused fight may go back.</param>
/// <param name="Next">The scene after the fight; without one the mode itself knows the way.</param>
public sealed record GameModeVO(string Caption, Rival Rival, int Fighters = 0, int ChosenSides = 0, string? Selection = null, string? Next = null)
{
    /// <summary>One mission after the other, for points.</summary>
    public bool IsAcrade { get; init; }

    /// <summary>Locked fighters must be opened first.</summary>
    public bool HasLocks { get; init; }
}
