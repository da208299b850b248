namespace Yearlight.Online.Rooms;

/// <summary>The screen that shows a room, as the room's control drives it.</summary>
public interface IRoomScreen
{
    /// <summary>Name or password have changed.</summary>
    void UpdateRoomName();

    /// <summary>Settings, picks or readiness have changed.</summary>
    void UpdateStatusUI();

    /// <summary>Players or their cards have changed.</summary>
    void updatePlayerInfo();

    void SetMainBtnEnable(bool v);

    /// <summary>The buttons for the room's settings.</summary>
    void SetStatusBtnEnable(bool v);

    void SetReadyBtnEnable(bool v);

    /// <summary>The host has started the game: load it and go.</summary>
    void GameWillStart();
}
