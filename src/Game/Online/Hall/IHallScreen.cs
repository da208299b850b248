namespace Yearlight.Online.Hall;

/// <summary>The screen that lists rooms, as the hall's control drives it.</summary>
public interface IHallScreen
{
    /// <summary>Lets the player name the room that he opens.</summary>
    void AskRoomName(OLRoomNameParamVO offered);

    /// <summary>Empties the list and looks for rooms again.</summary>
    void RefreshRooms();

    /// <summary>The player is in a room: its screen takes over.</summary>
    void EnterRoom();

    /// <summary>Says what the player waits for; empty when for nothing.</summary>
    void Tell(string what);
}
