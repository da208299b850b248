namespace Yearlight.Player.Locks;

/// <summary>A room on the network that has sent its player here to choose.</summary>
public interface IOnlineSelection
{
    /// <summary>1 or 3; 0 while no room waits for a choice.</summary>
    int FightersToPick { get; }

    /// <summary>Hands the choice to the room, which goes on from there. False when none waits.</summary>
    bool SelectSuccess();

    /// <summary>Back to the room without a new choice.</summary>
    void GoBack();
}
