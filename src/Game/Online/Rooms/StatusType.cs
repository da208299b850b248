namespace Yearlight.Online.Rooms;

/// <summary>The settings of a room.</summary>
public enum StatusType
{
    HP = 1,
    TIME = 2,
    GAME_MODE = 3,
}
