namespace Yearlight.Online.Rooms;

/// <summary>What a player has left its room for.</summary>
public enum OLSelectType
{
    NONE = 0,
    FIGHTER_TEAM = 1,
    FIGHTER_SINGLE = 2,
    MAP = 3,
}
